#include "foundation/widgets/PulsingEffect.h"

#include "engine/tween/Timeline.h"

using Engine::Timeline, Engine::Tween;

namespace Game::Scripts::Components {

COMPONENT(PulsingEffect, Component)

constexpr float stepTime = 0.2f; // s

void PulsingEffect::OnShown() {
    sequence = Timeline(transform)
                   .Gap(interval)
                   .Add(Tween::Scale(transform, scale * 1.2f, stepTime))
                   .Add(Tween::Scale(transform, scale, stepTime))
                   .Add(Tween::Scale(transform, scale * 1.1f, stepTime))
                   .Add(Tween::Scale(transform, scale, stepTime))
                   .Loop();
}

void PulsingEffect::OnHidden() {
    sequence.Kill();
    transform->SetScale(scale); // it may have been swollen
}

} // namespace Game::Scripts::Components
