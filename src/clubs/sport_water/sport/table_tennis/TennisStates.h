#pragma once

#include "location/life/games/GamePlayerState.h"

namespace Location::SportClub {

/// She stands at the table, ready or asking for a racquet.
class TennisTableTakerState : public GamePlayerState {
public:
    explicit TennisTableTakerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

protected:
    void OnJoined(AGamePlace& table) override;
};

/// She keeps the racquet, also while she is carried, until she has played.
class TennisRacquetActivityState : public AActivityState {
public:
    explicit TennisRacquetActivityState(PersonageController& doll) : AActivityState(doll) {}
    void Play(MovableActivity& racquet) override;
};

} // namespace Location::SportClub
