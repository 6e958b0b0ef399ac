#include "engine/objects/Class.h"

namespace Game::MiniGames {

COMPONENT_LIST(RegisterMatchStart, CharactersPreview, Countdown, AnimationEvents, EnemyIndicator,
               VisualAppearance)

} // namespace Game::MiniGames
