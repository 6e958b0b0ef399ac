#include "clubs/sport_water/water/bank/Obstacle.h"

#include "clubs/sport_water/water/bank/Ashore.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location::WaterClub {

COMPONENT(ObstacleTaker, ActivityTaker)
COMPONENT(ObstacleController, APushedObjectController)

void ObstacleTakerState::Play(ActivityTaker& place) {
    PutAshore(doll, place);
    doll.ResetTaker();
    doll.activityComponent->AfterMoveFromTaker();
}

/// She is on no place, so no break state will come to tell her that she is free.
void ObstacleTakerState::StopPlay() {
    if (std::exchange(isWaiting, false)) doll.isStartActivity = doll.takerComponent->IsHasActivities();
}

} // namespace Location::WaterClub
