#include "engine/objects/Class.h"
#include "location/life/GenericStates.h"

namespace Location {
COMPONENT_LIST(RegisterThings, LocationController, TouchChecker, GroundOrder, Activity, MovableActivity,
               StationaryActivity, DrinkActivity, ClickItem)
COMPONENT_LIST(RegisterPlaces, ActivityTaker, ChairTaker, FreeTableTaker, AStartTakerInializator)
COMPONENT_LIST(RegisterDolls, PersonageController, PersonageActivity, PersonageTaker,
               PersonageActivitiesRaycaster)
} // namespace Location

/// Clubs and the dolls in them.
void RegisterLocation() {
    Location::RegisterThings();
    Location::RegisterPlaces();
    Location::RegisterDolls();
    Location::AddGenericStates();
}
