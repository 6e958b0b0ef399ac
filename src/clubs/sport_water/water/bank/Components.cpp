#include "clubs/sport_water/water/bank/Obstacle.h"
#include "engine/objects/Class.h"
#include "location/life/states/PersonageStates.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterBankComponents, APushedObjectController, PersonageOnWaterController,
               PersonageHillsActionController, RideWish, ObstacleTaker, ObstacleController)

void RegisterBank() {
    RegisterBankComponents();
    PersonageTakersStateController::table.Add<ObstacleTakerState, ATakerState>({TakerType::OBSTACLE});
}

} // namespace Location::WaterClub
