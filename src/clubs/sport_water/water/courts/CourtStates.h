#pragma once

#include "location/life/games/GamePlayerState.h"
#include "location/life/states/ItemForms.h"

namespace Location::WaterClub {

/// She stands in her slot, up to her hips in the pool.
class WaterBallPlaceTakerState : public GamePlayerState {
public:
    explicit WaterBallPlaceTakerState(PersonageController& doll) : GamePlayerState(doll, {}) {}

    void Play(ActivityTaker& place) override;
    void StopPlay() override;
};

/// She climbs out onto the promenade.
class WaterBallPlaceBreakTakerState : public LeaveTakerState {
public:
    explicit WaterBallPlaceBreakTakerState(PersonageController& doll)
        : LeaveTakerState(doll, {.way = Way::InPlace, .mood = Mood::AsSheIs, .shine = false}) {}

    void Play(ActivityTaker& place) override;
};

/// She keeps the ball for the game; on its court it may start it.
class VolleyBallActivityState : public HoldActivityState {
public:
    explicit VolleyBallActivityState(PersonageController& doll)
        : HoldActivityState(doll, {.comesAlong = true}) {}

    void Play(MovableActivity& item) override;
};

/// The same; but she leaves any other place for it.
class WaterBallActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity& item) override;
};

} // namespace Location::WaterClub
