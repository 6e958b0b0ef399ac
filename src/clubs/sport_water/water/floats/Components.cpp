#include "clubs/sport_water/water/floats/LifeBuoyStates.h"
#include "engine/objects/Class.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterFloatComponents, AFloatController, AFloatActivity, LifeBuoyController,
               LifeBuoyStartTakerInitializator, LifeBuoyActivity, LifeBouyStackActivity,
               LifeBuoyStackController, SwimBoardActivity)

void RegisterFloats() {
    RegisterFloatComponents();
    PersonageActivitiesSatesController::table.Add<LifeBuoyActivityState, LifeBuoyBreakActivityState>(
        {ActivityType::LIFE_BUOY});
}

} // namespace Location::WaterClub
