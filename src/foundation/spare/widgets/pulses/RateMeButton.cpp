#include "foundation/spare/widgets/pulses/RateMeButton.h"

namespace Game::Scripts::RateMe {

COMPONENT(RateMeButton, Component, StarScript_OnStarClicked)

constexpr float stepTime = 0.2f, restTime = 3; // s

void RateMeButton::StarScript_OnStarClicked(bool, float) {
    if (pulse.Sequence()) return;
    pulse = {transform, {1, 1, 1}, stepTime, restTime};
    pulse.CreateSequence();
}

} // namespace Game::Scripts::RateMe
