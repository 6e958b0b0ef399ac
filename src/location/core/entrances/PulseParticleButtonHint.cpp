#include "location/core/entrances/PulseParticleButtonHint.h"

#include "engine/device/Preferences.h"

namespace Location {

namespace Preferences = Engine::Preferences;

COMPONENT(PulseParticleButtonHint, Component, Stop)

constexpr float duration = 0.2f, pulseInterval = 2; // s

void PulseParticleButtonHint::OnStarted() {
    if (!Preferences::Has(prefsKey)) CallAfter(delay, &PulseParticleButtonHint::Play);
}

void PulseParticleButtonHint::Stop() {
    pulseAnimationSequence.KillSequence();
    if (particleSystem) particleSystem->Stop();
}

void PulseParticleButtonHint::Play() {
    Preferences::SetInt(prefsKey, 1);
    pulseAnimationSequence = {transform, transform->Scale(), duration, pulseInterval};
    pulseAnimationSequence.CreateSequence();
    if (particleSystem) particleSystem->Play();
}

} // namespace Location
