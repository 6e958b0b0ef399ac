#include "metagame/minigame_frame/frame/AnimatedSpeaker.h"

#include "engine/tween/Timeline.h"

namespace Game::MiniGames {

using Engine::Tween;

constexpr float strongSwing = 0.1f, lightSwing = 0.05f;  // of its size
constexpr float beatTime = 0.1f;                         // s out, and for light beats back
constexpr float strongReturn = 0.2f, strongRest = 0.25f; // s

COMPONENT(AnimatedSpeaker, Component, ApplyAnimationAmplitude)

void AnimatedSpeaker::StartAnimation(float t) {
    sequence.Kill();
    root->SetScale(1);
    circle->SetScale(1);

    const Engine::Timeline pulse(this);
    const auto addBeat = [&](float fullSwing, float returnTime) {
        const float swing = fullSwing * std::clamp(t, 0.f, 1.f);
        pulse.Add(Tween::Scale(root, Vec3{1 - swing, 1 + swing, 1}, beatTime))
            .With(Tween::Scale(circle, Vec3{1 + swing, 1 + swing, 1}, beatTime))
            .Add(Tween::Scale(root, 1, returnTime))
            .With(Tween::Scale(circle, 1, returnTime));
    };
    addBeat(strongSwing, strongReturn);
    pulse.Gap(strongRest);
    addBeat(lightSwing, beatTime);
    addBeat(lightSwing, beatTime);
    sequence = pulse.Loop();
}

} // namespace Game::MiniGames
