#include "clubs/sport_water/sport/skating/SkatingStates.h"
#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterSkatingClasses, WoodenSportInventarActivity, WoodenDeckPlaceController,
               ScateWoodController)

void RegisterSkating() {
    RegisterSkatingClasses();
    PersonageTakersStateController::table.Add({TakerType::WOODEN_GAME_PLACE},
                                              StateOf<WoodenDeckPlaceTakerState>(), LeaveGame());
    PersonageActivitiesSatesController::table
        .Add<WoodenSportInventarActivityState, WoodenSportInventarBreakActivityState>(
            {ActivityType::SCOOTER, ActivityType::SKATE_BOARD});
}

} // namespace Location::SportClub
