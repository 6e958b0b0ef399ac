#pragma once

#include "location/core/doll/PersonageActivity.h"
#include "location/life/states/PlaceForms.h"

// Ways off places whose own states the clubs bring.

namespace Location {

/// The easel, the drawing table and the wall for spraying.
class DrawingPlaceBreakTakerState : public LeaveTakerState {
public:
    explicit DrawingPlaceBreakTakerState(PersonageController& doll)
        : LeaveTakerState(doll, {.shine = false}) {}
};

class VolleyBallBreakTakerState : public LeaveTakerState {
public:
    explicit VolleyBallBreakTakerState(PersonageController& doll)
        : LeaveTakerState(doll, {.way = Way::InPlace, .shine = false}) {}
};

/// She is off the place, and nothing else changes.
class DefaultBreakTakerState : public ATakerState {
public:
    using ATakerState::ATakerState;

    void Play(ActivityTaker&) override { doll.activityComponent->ResetParent(); }
};

} // namespace Location
