#pragma once

#include "location/life/states/ATakerState.h"

namespace Location::WaterClub {

/// With a life buoy or a board she rides until a finger takes her out. Without one she is put on the bank,
/// and shows what she needs.
class WaterLongPoolTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& river) override;
    void StopPlay() override;

private:
    void Refuse(ActivityTaker& river);
    void ShowAfloat(ActivityType kind);
};

/// She keeps a life buoy; a board goes home.
class WaterLongPoolBreakTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker& river) override;
};

} // namespace Location::WaterClub
