#include "metagame/map/MapFinger.h"

namespace Map {

COMPONENT(MapFinger, Game::Tutorial::TutorialBase)

} // namespace Map
