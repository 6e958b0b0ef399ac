#include "location/core/entrances/PulseParticleButtonHint.h"

#include "engine/device/Preferences.h"

namespace Location {

namespace Preferences = Engine::Preferences;

COMPONENT(PulseParticleButtonHint, Component, Play, Stop)

constexpr float duration = 0.2f, pulseInterval = 2; // s

void PulseParticleButtonHint::OnStarted() {
    if (!Preferences::Has(prefsKey)) Play(delay);
}

void PulseParticleButtonHint::Stop() {
    pulseAnimationSequence.KillSequence();
    if (particleSystem) particleSystem->Stop();
}

void PulseParticleButtonHint::Pulse() {
    Stop();
    Preferences::SetInt(prefsKey, 1);
    pulseAnimationSequence = {transform, transform->Scale(), duration, pulseInterval};
    pulseAnimationSequence.CreateSequence();
    if (!particleSystem) return;
    particleSystem->object->SetActive(true);
    particleSystem->Play();
}

} // namespace Location
