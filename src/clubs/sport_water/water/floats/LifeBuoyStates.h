#pragma once

#include "location/life/states/ItemForms.h"

namespace Location::WaterClub {

/// She wears it, and walks about with it. A wish for it, or for a slide, ends unpaid.
class LifeBuoyActivityState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity& buoy) override;
};

class LifeBuoyBreakActivityState : public LetGoActivityState {
public:
    explicit LifeBuoyBreakActivityState(PersonageController& doll)
        : LetGoActivityState(doll, {.props = true}) {}

    void Play(MovableActivity& buoy) override;
};

} // namespace Location::WaterClub
