#pragma once

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "location/life/states/ATakerState.h"

namespace Location::WaterClub {

/// A spot on the bridge from which a doll with a life buoy jumps into the lazy river.
class BridgePointTaker : public ActivityTaker {};

/// Stands beside it. The river's way has to lie 2.5 units to that side and 2 higher.
class BridgeJumpPlaceController : public APushedObjectController {
public:
    ActivityTaker& Pool() const { return *longPollTaker; }
    /// To the right; else to the left.
    bool ToUpJump() const { return toUpJump; }

    FIELDS(longPollTaker, toUpJump)

private:
    Ref<ActivityTaker> longPollTaker;
    bool toUpJump = false;
};

/// She walks onto the spot and jumps; it pays nothing. Without a life buoy she walks off, and shows what she
/// needs. A finger that takes her before she has landed costs her the buoy.
class BridgePointJumpState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& point) override;
    void StopPlay() override;

private:
    void Refuse(ActivityTaker& point);
    Steps Jump(Ref<ActivityTaker> point);

    Running sequence; ///< the wait and the jump
};

/// She is off the spot, and whoever took her says how it goes on.
class BridgePointJumpBreakState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& point) override;
};

} // namespace Location::WaterClub
