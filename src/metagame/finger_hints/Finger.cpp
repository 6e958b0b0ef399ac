/*
 * Drives one pooled hand: its skeleton moves, its sparkles, its size and whether it is lent out.
 * Gestures name a move by enum or by text, and both ways end in FingerUtils, which plays it on the
 * skeleton. Size is kept as the owner's scale times a shared factor.
 */
#include "metagame/finger_hints/Finger.h"

#include "foundation/widgets/AskPanel.h"
#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

COMPONENT(Finger, Component, Show, Hide, Pause, Resume)

static std::string NameOf(FingerAnimations animation) {
    // None turns into an empty name, which SetSkeletonAnimation takes as no clip.
    return animation == FingerAnimations::None ? "" : std::string(Engine::EnumName(animation));
}

void Finger::Resume() {
    SetTimeScale(1);
    ParticlePlay();
}

void Finger::ParticleStop() {
    Log::Message("Stop");
    fingerParticle->Stop();
}

void Finger::SetAnimation(FingerAnimations first, FingerAnimations second, bool loop) {
    SetAnimation(NameOf(first), NameOf(second), loop);
}

void Finger::SetAnimation(std::string_view first, std::string_view second, bool loop) {
    FingerUtils::SetSkeletonAnimation(skeleton.Get(), first, second, loop);
}

Engine::Tween Finger::MoveTo(Vec3 target, float moveTime, Engine::Ease moveEase, Callback<> arrived) {
    return Engine::Tween::Move(transform, target, moveTime).Ease(moveEase).Then(std::move(arrived));
}

void Finger::Fit(float times) {
    // Dividing by the old factor keeps the owner's scale: at scale 0.5, Fit(2) gives 1, and Fit(1)
    // then gives 0.5 again. Zero must not be passed, as the next call divides by it.
    if (times != fit) transform->SetScale(transform->Scale() * (times / std::exchange(fit, times)));
}

void Finger::Release() {
    avaliable = true;
    Hide();
}

void Finger::OnLateFrame() {
    // Only the drawing is switched here, so what Show and Hide have set is left alone.
    const bool isDrawn = !RurerEdar::MusicVideo::AskPanel::IsAnyAsking();
    skeleton->SetEnabled(isDrawn);
    fingerParticle->SetEnabled(isDrawn);
}

} // namespace KOZ_Tutorials
