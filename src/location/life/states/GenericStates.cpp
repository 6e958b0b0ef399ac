/*
 * Registers the components and path settings that the shared states read, then runs the five Add
 * functions, which make known what dolls do at common places and with common things.
 */
#include "location/life/states/GenericStates.h"

#include "engine/objects/Class.h"

namespace Location {

namespace DtataPathLoading {
COMPONENT_LIST(RegisterPaths, PathData)
}
COMPONENT_LIST(RegisterStateComponents, TrampolineController, TrampolineSmallController,
               WaterTrampolineController, HangingHoopController, WigController)

void RegisterGenericStates() {
    RegisterStateComponents();
    DtataPathLoading::RegisterPaths();
    AddPlaceStates();
    AddTrampolineStates();
    AddRideStates();
    AddItemStates();
    AddClothesStates();
}

} // namespace Location
