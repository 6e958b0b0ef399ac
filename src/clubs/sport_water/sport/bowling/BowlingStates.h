#pragma once

#include "location/life/games/GamePlayerState.h"

namespace Location::SportClub {

/// She waits on the lane for its button, and asks for what she lacks.
class BowlingTakerState : public GamePlayerState {
public:
    explicit BowlingTakerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

protected:
    void OnJoined(AGamePlace& game) override;
};

/// She wears the shoes, whatever else she takes or uses already.
class BowlingShoesActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;
    void Play(MovableActivity& item) override;
};

class BowlingShoesBreakActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;
    void Play(MovableActivity& item) override;
};

} // namespace Location::SportClub
