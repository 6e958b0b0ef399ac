#pragma once

#include "location/life/states/ATakerState.h"

namespace Location::WaterClub {

/// She is in one of the two pools, with nothing in her hands but a life buoy. In the aerobic pool she takes
/// nothing.
class PoolTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override;
    void StopPlay() override;
};

/// She stands dry on the nearest point of the bank.
class PoolBreakTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& place) override;
};

} // namespace Location::WaterClub
