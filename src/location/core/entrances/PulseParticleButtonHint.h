#pragma once

#include "engine/draw/Particles.h"
#include "foundation/widgets/pulses/PulseAnimationSequence.h"

namespace Location {

/// Draws the eye to its button when the player sees it for the first time, and never again.
class PulseParticleButtonHint : public Component {
public:
    /// After so many seconds, also if it has been seen before.
    void Play(float seconds) { CallAfter(seconds, &PulseParticleButtonHint::Pulse); }
    void Stop();

protected:
    void OnStarted() override;
    void OnHidden() override { Stop(); }

private:
    void Pulse();

    std::string prefsKey = "SportClubLocationButtonHint"; ///< is there once it has been seen
    float delay = 3;                                      ///< s
    Ref<Engine::Particles> particleSystem;                ///< may be none
    FIELDS(prefsKey, delay, particleSystem)

    PulseAnimationSequence pulseAnimationSequence;
};

} // namespace Location
