#include "foundation/widgets/pulses/PulseAnimationSequence.h"

#include "engine/tween/Timeline.h"

using namespace Engine;

const Tween& PulseAnimationSequence::CreateSequence() {
    KillSequence();
    sequence = Timeline(target)
                   .Add(Tween::Scale(target, defaultScale * 1.2f, duration))
                   .Add(Tween::Scale(target, defaultScale, duration))
                   .Add(Tween::Scale(target, defaultScale * 1.1f, duration))
                   .Add(Tween::Scale(target, defaultScale, duration))
                   .Gap(pulseInterval)
                   .Loop()
                   .OnEnd(target.Get(), [target = target, scale = defaultScale] { target->SetScale(scale); });
    return sequence;
}
