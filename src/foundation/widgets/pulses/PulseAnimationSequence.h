#pragma once

#include "engine/tween/Tween.h"

/// Makes a thing ask to be touched: it swells twice, rests, and does it again until it is told to stop.
class PulseAnimationSequence {
public:
    PulseAnimationSequence() = default;
    /// `duration`: of each of the four steps of a pulse; `pulseInterval`: of the rest.
    PulseAnimationSequence(Ref<Transform> target, Vec3 defaultScale, float duration, float pulseInterval)
        : target(std::move(target)), defaultScale(defaultScale), duration(duration),
          pulseInterval(pulseInterval) {}

    /// Starts it, or starts it over.
    const Engine::Tween& CreateSequence();
    /// The thing is back at its default scale at once.
    void KillSequence() { sequence.Kill(); }
    const Engine::Tween& Sequence() const { return sequence; }

private:
    Ref<Transform> target;
    Vec3 defaultScale{1, 1, 1};
    float duration = 0.2f;   // s
    float pulseInterval = 2; // s
    Engine::Tween sequence;
};
