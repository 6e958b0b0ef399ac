#include "clubs/sport_water/GameBallController.h"

namespace Location {

COMPONENT(GameBallController, Component)

} // namespace Location
