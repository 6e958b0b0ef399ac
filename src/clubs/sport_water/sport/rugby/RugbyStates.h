#pragma once

#include "location/life/games/GamePlayerState.h"
#include "location/life/states/ItemForms.h"

namespace Location::SportClub {

/// She waits in her slot with open hands.
class RugbyTakerState : public GamePlayerState {
public:
    explicit RugbyTakerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

protected:
    void OnJoined(AGamePlace& game) override;
};

/// She keeps the ball for the game; on the rugby place it may start it.
class RugbyBallActivityState : public HoldActivityState {
public:
    explicit RugbyBallActivityState(PersonageController& doll)
        : HoldActivityState(doll, {.comesAlong = true}) {}

    void Play(MovableActivity& item) override;
};

} // namespace Location::SportClub
