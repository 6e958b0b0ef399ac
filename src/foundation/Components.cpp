#include "engine/objects/Class.h"

void RegisterPatterns();

namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterPlaces, PositionCalculation, NoPositionCalculation, BetweenCamerasPositionCalculation)
}

void RegisterFoundation() {
    Game::Scripts::Common::RegisterPlaces();
    RegisterPatterns();
}
