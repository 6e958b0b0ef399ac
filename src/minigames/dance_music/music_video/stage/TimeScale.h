#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace RurerEdar::MusicVideo {

/// Freezes the dolls, moves and particles at and below its object while a clip is paused.
class TimeScale : public Component {
public:
    /// Both may be called twice in a row.
    void Stop();
    /// Only what was running goes on.
    void Play();

private:
    void SetSkeletonSpeed(float speed);

    std::vector<Ref<Engine::Animator>> stoppedAnimators;
    std::vector<Ref<Engine::Particles>> pausedParticles;
};

} // namespace RurerEdar::MusicVideo
