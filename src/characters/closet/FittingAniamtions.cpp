/*
 * Plays a doll's reactions while she is dressed. Begin starts a reaction only if inAnimate is
 * false, though she hops either way. When an animation that is not looped completes, SetIdle makes
 * her rest and clears the flag. The proud, delighted and farewell reactions do not wait for it.
 */
#include "characters/closet/FittingAniamtions.h"

#include "foundation/sounds/VoicePlayer.h"

namespace FittingScene {

COMPONENT(FittingAniamtions, Component, SetJoyAnimate, SetNopeAnimation)

constexpr Vec3 hopSize{-0.05f, 0.05f, 0}; // of her own size; she gets slim and tall, then wide
constexpr float hopTime = 0.4f;           // s

void FittingAniamtions::Init() {
    praisedAt = Time::Now();
    SetIdle();
}

void FittingAniamtions::SetIdle() { SetAnimation(idle, true); }

void FittingAniamtions::SetAnimation(const std::string& name, bool loop) {
    const auto playing = Get<Engine::SkeletonPlayer>()->Play(name, loop);
    if (playing && !loop)
        playing->completed.Add(this, &FittingAniamtions::SetIdle);
    else
        inAnimate = false; // there is no end to wait for
}

void FittingAniamtions::SetJoyAnimate() {
    // Begin comes first, so the joy is shown even when the pause still keeps the voice silent.
    if (!Begin(joys) || Time::Now() - praisedAt < praisePause) return;
    praisedAt = Time::Now();
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_34");
}

void FittingAniamtions::SetNopeAnimation() { Begin(nope); }

void FittingAniamtions::SetProudAnimation() {
    Hop();
    // Set before SetAnimation, which clears it again if nothing is played; the other way round she
    // would stay busy.
    inAnimate = true;
    SetAnimation(proud, false);
}

void FittingAniamtions::SetDelightedAnimation() {
    inAnimate = false;
    SetJoyAnimate();
}

void FittingAniamtions::SetFarewellAnimation() {
    Hop();
    inAnimate = true;
    SetAnimation(farewell, false);
    sparks->object->SetActive(true);
    sparks->Play();
    KOZ::AudioController::PlaySound("ex_delight_2");
}

void FittingAniamtions::Hop() {
    // Brings the last hop to its end first, as the new one is measured by her present scale: at 2
    // it is 0.1 each way.
    hop.Complete();
    hop = Engine::Tween::Wobble(transform, hopSize * transform->Scale().x, hopTime, 2);
}

bool FittingAniamtions::Begin(const std::vector<std::string>& reactions) {
    Hop();
    if (inAnimate) return false;
    inAnimate = true;
    // Needs at least one reaction, and a Random::Int that leaves out its upper bound.
    SetAnimation(reactions[size_t(Random::Int(0, int(reactions.size())))], false);
    return true;
}

} // namespace FittingScene
