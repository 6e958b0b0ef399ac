#include "clubs/sport_water/water/river/BridgeJump.h"
#include "clubs/sport_water/water/river/RiverStates.h"
#include "engine/objects/Class.h"
#include "location/life/states/PersonageStates.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterRiverComponents, WaterLongPoolTaker, WaterLongPoolController, ALongPoolObject,
               PersonageLongPoolActionController, BridgePointTaker, BridgeJumpPlaceController)

void RegisterRiver() {
    RegisterRiverComponents();
    auto& places = PersonageTakersStateController::table;
    places.Add<WaterLongPoolTakerState, WaterLongPoolBreakTakerState>({TakerType::WATER_LONG_POOL});
    places.Add<BridgePointJumpState, BridgePointJumpBreakState>({TakerType::BRIDGE_POINT});
}

} // namespace Location::WaterClub
