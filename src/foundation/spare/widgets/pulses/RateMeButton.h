#pragma once

#include "foundation/widgets/pulses/PulseAnimationSequence.h"

namespace Game::Scripts::RateMe {

/// Begins to pulse when a star has been given, whichever it was, and goes on for good.
class RateMeButton : public Component {
public:
    void StarScript_OnStarClicked(bool positive, float xoffset);

private:
    PulseAnimationSequence pulse;
};

} // namespace Game::Scripts::RateMe
