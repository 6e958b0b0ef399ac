#include "engine/objects/Class.h"

namespace Location {
COMPONENT_LIST(RegisterSpare, PersonageLifeIndicatorController, PersonageLifeTimeController, PersonageHider,
               DollsLifeTimerActivator, RoomBlockerController, RoomBlockerActivator)
}

/// What no club uses yet.
void RegisterLocationSpare() { Location::RegisterSpare(); }
