#pragma once

#include "location/life/things/shelves/Shelves.h"

namespace Location::SportClub {

/// The row of balls beside the lane. One that is put back takes the nearest slot, and those between there and
/// the gap move up. A ball that leaves has no slot any more.
class BowlingBallHolderController : public ShelfItemsHolderController {
protected:
    /// Early, since the balls come when they start.
    void OnCreated() override { CollectSlots(); }
    void OnStarted() override {}
    void LiningUpItems(Object& item, ItemPosition& insert, ItemPosition& free) override;
};

/// Its place, for its own balls only.
class BowlingBallHolderTaker : public ShelfItemsHolderTaker {
public:
    void SetActivity(Activity& target) override;
    void BreakAction(Activity* target) override;
};

/// Brings thrown balls back into the rack.
class BallMashineAutomatController : public Component {
public:
    void MoveBallInMachine(Activity& ball);

    FIELDS(ballMashineTaker, positionStart, positionToDropSimulation)

private:
    Ref<BowlingBallHolderTaker> ballMashineTaker;
    Ref<Transform> positionStart;            ///< inside the machine
    Ref<Transform> positionToDropSimulation; ///< where the rack takes over
};

} // namespace Location::SportClub
