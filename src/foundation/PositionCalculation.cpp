#include "foundation/PositionCalculation.h"

namespace Game::Scripts::Common {

Vec3 BetweenCamerasPositionCalculation::CalculatePosition(Vec3 position) const {
    return To->ScreenToWorld(From->WorldToScreen(position));
}

COMPONENT(PositionCalculation, Component)
COMPONENT(NoPositionCalculation, PositionCalculation)
COMPONENT(BetweenCamerasPositionCalculation, PositionCalculation)

} // namespace Game::Scripts::Common
