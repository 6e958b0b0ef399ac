/*
 * Plays the racer's moves and lets the end of each decide what follows: idling draws another move,
 * the other states ask their handler for `IdleState`. That handler is null until `Initialize`,
 * which must therefore come before a move can end.
 */
#include "minigames/water/slide/animation/AnimationStates.h"

namespace Game::WaterSlide {

COMPONENT(AnimationState, Component)
COMPONENT(IdleState, AnimationState)
COMPONENT(AnimationStateToIdleTransition, AnimationState)
COMPONENT(JumpState, AnimationStateToIdleTransition)
COMPONENT(WhirlpoolState, AnimationStateToIdleTransition)
COMPONENT(HitState, AnimationStateToIdleTransition)
COMPONENT(BonusTakeState, AnimationStateToIdleTransition)
COMPONENT(SpeedDownState, AnimationStateToIdleTransition)
COMPONENT(SpeedUpState, AnimationStateToIdleTransition)
COMPONENT(FountainState, AnimationStateToIdleTransition)
COMPONENT(WinState, AnimationStateToIdleTransition)
COMPONENT(LoseState, AnimationStateToIdleTransition)

constexpr float mixTime = 0.2f; // s in which one move gives way to the next

void AnimationState::Play(const std::string& name, Callback<Engine::TrackEntry&> atEnd) {
    trackEntry = skeletonAnimation->Play(name, false);
    trackEntry->mix = mixTime;
    trackEntry->completed.Add(std::move(atEnd));
}

void AnimationState::Exit() {
    // Otherwise a move that was cut short could still end and send the racer to idling out of the
    // new state.
    if (trackEntry) trackEntry->completed.RemoveAll();
    trackEntry = nullptr;
    skeletonAnimation->GetAnimations().FadeOut(0, mixTime);
}

void IdleState::Enter() {
    Play(AnimationFor(Random::Float(0, 1)), {this, [this](Engine::TrackEntry&) { Enter(); }});
}

const std::string& IdleState::AnimationFor(float lot) const {
    float sum = 0;
    for (const auto& [name, probability] : animationProbabilities) {
        // With shares of 0.5, 0.25 and 0.25, a lot of 0.6 passes the first sum and stops at 0.75,
        // the second move.
        sum += probability;
        if (lot <= sum) return name;
    }
    return animationProbabilities.at(0).name;
}

void AnimationStateToIdleTransition::Enter() {
    Play(animationName, {this, [this](Engine::TrackEntry&) { stateMachineHandler->Enter<IdleState>(); }});
}

float JumpState::Progress() const {
    return trackEntry ? Engine::InverseLerp(0, trackEntry->Duration(), trackEntry->Time()) : 0;
}

void JumpState::Exit() {
    // The base clears `trackEntry` first, so listeners to `OnExit` already read a progress of 0.
    AnimationStateToIdleTransition::Exit();
    OnExit.Raise();
}

void WhirlpoolState::Enter() {
    AnimationStateToIdleTransition::Enter();
    particleSystem->Play();
}

} // namespace Game::WaterSlide
