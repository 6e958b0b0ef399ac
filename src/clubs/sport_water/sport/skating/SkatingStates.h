#pragma once

#include "location/life/games/GamePlayerState.h"
#include "location/life/states/ItemForms.h"

namespace Location::SportClub {

/// She rides the half-pipe, or asks for a board.
class WoodenDeckPlaceTakerState : public GamePlayerState {
public:
    explicit WoodenDeckPlaceTakerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

protected:
    void OnJoined(AGamePlace& game) override;
};

/// She stands on the skateboard or the scooter, and keeps it when she is carried. On the half-pipe she sets
/// off.
class WoodenSportInventarActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;
    void Play(MovableActivity& item) override;
};

class WoodenSportInventarBreakActivityState : public LetGoActivityState {
public:
    explicit WoodenSportInventarBreakActivityState(PersonageController& doll)
        : LetGoActivityState(doll, {.props = true, .mayWish = true}) {}
    void Play(MovableActivity& item) override;
};

/// She waits on a board that is a place, until a finger takes her. No kind of place has this state yet.
class ScateWoodTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;
    void Play(ActivityTaker& place) override;
    void StopPlay() override;
};

class ScateWoodBreakTakerState : public LeaveTakerState {
public:
    explicit ScateWoodBreakTakerState(PersonageController& doll)
        : LeaveTakerState(doll, {.mood = Mood::Tired, .props = true}) {}
};

} // namespace Location::SportClub
