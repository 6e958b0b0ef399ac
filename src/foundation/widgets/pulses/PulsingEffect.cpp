#include "foundation/widgets/pulses/PulsingEffect.h"

namespace Game::Scripts::Components {

COMPONENT(PulsingEffect, Component)

constexpr float stepTime = 0.2f; // s

void PulsingEffect::OnCreated() { pulse = {transform, transform->Scale(), stepTime, interval}; }
void PulsingEffect::OnShown() { pulse.CreateSequence().Delay(interval); }
void PulsingEffect::OnHidden() { pulse.KillSequence(); }

} // namespace Game::Scripts::Components
