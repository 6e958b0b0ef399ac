#include "clubs/sport_water/water/bank/PersonageHillsActionController.h"

namespace Location::WaterClub {

COMPONENT(PersonageHillsActionController, Component)

void PersonageHillsActionController::SetInPool(ActivityTaker& hill, ActivityTaker& pool) {
    activityComponent->BreakAction(&hill);
    hill.BreakAction(activityComponent.Get());
    pool.SetActivity(*activityComponent);
}

} // namespace Location::WaterClub
