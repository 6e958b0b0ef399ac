#include "minigames/dance_music/music_video/stage/TimeScale.h"

namespace RurerEdar::MusicVideo {

COMPONENT(TimeScale, Component, Stop, Play)

void TimeScale::Stop() {
    SetSkeletonSpeed(0);
    for (const auto& animator : object->GetAllBelow<Engine::Animator>()) {
        if (animator->IsEnabled()) stoppedAnimators.push_back(animator);
        animator->SetEnabled(false);
    }
    for (const auto& particles : object->GetAllBelow<Engine::Particles>()) {
        if (particles->IsPlaying()) pausedParticles.push_back(particles);
        particles->Pause();
    }
}

void TimeScale::Play() {
    SetSkeletonSpeed(1);
    for (const auto& animator : std::exchange(stoppedAnimators, {})) animator->SetEnabled(true);
    for (const auto& particles : std::exchange(pausedParticles, {}))
        if (particles->IsShown()) particles->Play();
}

void TimeScale::SetSkeletonSpeed(float speed) {
    for (const auto& doll : object->GetAllBelow<Engine::SkeletonPlayer>())
        doll->GetAnimations().timeScale = speed;
}

} // namespace RurerEdar::MusicVideo
