#pragma once

#include "location/life/games/GamePlayerState.h"

// Badminton and baseball have the same states; MachineSport tells them apart.

namespace Location::SportClub {

/// She stands before the machine, and plays or asks for what is missing.
class BadmintonTakerState : public GamePlayerState {
public:
    explicit BadmintonTakerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

protected:
    void OnJoined(AGamePlace& game) override;
};

/// She keeps the racquet or bat, also while she is carried, until she has played.
class RacquetActivityState : public AActivityState {
public:
    explicit RacquetActivityState(PersonageController& doll) : AActivityState(doll) {}
    void Play(MovableActivity& racquet) override;
};

} // namespace Location::SportClub
