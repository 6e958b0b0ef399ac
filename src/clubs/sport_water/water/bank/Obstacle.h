#pragma once

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "location/life/states/ATakerState.h"

namespace Location::WaterClub {

/// A place that keeps no doll: who is dropped on it stands beside it at once.
class ObstacleTaker : public ActivityTaker {
public:
    void BreakAction(Activity*) override {}
};

class ObstacleController : public APushedObjectController {};

/// She waits beside it until a finger takes her; only with a life buoy she walks on.
class ObstacleTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override;
    void StopPlay() override;

private:
    bool isWaiting = true;
};

} // namespace Location::WaterClub
