#include "clubs/sport_water/water/pools/PoolStates.h"
#include "engine/objects/Class.h"
#include "location/life/states/PersonageStates.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterPoolComponents, WaterPoolTaker, AerobicPoolTaker, WaterPoolController,
               AerobicPoolController)

void RegisterPools() {
    RegisterPoolComponents();
    PersonageTakersStateController::table.Add<PoolTakerState, PoolBreakTakerState>(
        {TakerType::WATER_POOL, TakerType::AEROBIC_POOL});
}

} // namespace Location::WaterClub
