#pragma once

#include "foundation/widgets/pulses/PulseAnimationSequence.h"

/// Its object pulses from the moment it is shown; a `PulsingEffect` rests first.
class PulseAnimationComponent : public Component {
public:
    FIELDS(pulseInterval, duration)

protected:
    void OnCreated() override { pulse = {transform, transform->Scale(), duration, pulseInterval}; }
    void OnShown() override { pulse.CreateSequence(); }
    void OnHidden() override { pulse.KillSequence(); }

private:
    float pulseInterval = 2; ///< s of rest
    float duration = 0.2f;   ///< s of each of a pulse's four steps
    PulseAnimationSequence pulse;
};
