#include "minigames/sport/stack_jump/doll/States.h"

#include "minigames/sport/stack_jump/AudioMaterials.h"

namespace Game::StackJump {

COMPONENT(IdleState, Component)
COMPONENT(AnimatedTransitionToIdle, Component)
COMPONENT(JumpState, Component)
COMPONENT(MegaJumpState, JumpState)
COMPONENT(DefaultJumpState, Component)

constexpr float offBalance = 0.3f; // units that a pillow's middle may lie to her right before she wobbles
constexpr int mouthTrack = 2;
constexpr float mouthTimeScale = 0.5f;

void IdleState::Enter() { skeleton->Play(EnumerableExtensions::GetRandomElement(idleAnimationNames), true); }

void AnimatedTransitionToIdle::TryToSetNextTransition(const std::string& animation) {
    if (nextAnimationName.empty()) nextAnimationName = animation;
}

void AnimatedTransitionToIdle::Enter() {
    skeleton->Play(nextAnimationName, false)->completed.Add(&links, [this](Engine::TrackEntry&) {
        stateMachineHandler->Enter<IdleState>();
    });
}

void AnimatedTransitionToIdle::Exit() {
    nextAnimationName.clear();
    links.Drop();
}

void JumpState::Enter() {
    jump->OnStart.Add(&links, [this] { Fly(); });
    jump->OnComplete.Add(&links, [this] { CompleteJump(); });
    collisionChecker->OnLanded.Add(&links, [this](Tile& tile) { Land(tile); });
    Start(takeOff, JumpStartRoutine());
}

void JumpState::Exit() {
    links.Drop();
    jump->StopJumping(true);
    Engine::Stop(takeOff);
}

Steps JumpState::JumpStartRoutine() {
    // Counted in physics steps, as the pillows come: a slow tablet's frame is much longer than this move.
    const float length = skeleton->Play(jumpStartAnimationName, false)->Duration();
    for (float passed = 0; passed < length; passed += Time::stepLength) co_await Engine::PhysicsStep();
    jump->ActivateJump();
}

void JumpState::Fly() {
    const auto flight = skeleton->Play(jumpFlyAnimationName, false);
    flight->timeScale = flight->Duration() / jump->Duration();
}

void JumpState::Land(const Tile& tile) {
    if (tile.transform->Position().x - transform->Position().x > offBalance)
        animatedTransitionToIdle->TryToSetNextTransition(lossBalanceAnimationName);
    CompleteJump();
}

void JumpState::CompleteJump() {
    animatedTransitionToIdle->TryToSetNextTransition(jumpCompleteAnimationName);
    stateMachineHandler->Enter<AnimatedTransitionToIdle>();
}

void DefaultJumpState::SetStateMachine(IStateMachineHandler& handler) {
    for (const Ref<JumpState>& variant : jumpStates) variant->SetStateMachine(handler);
}

void DefaultJumpState::Enter() {
    Exit();
    current = EnumerableExtensions::GetRandomElement(jumpStates);
    current->Enter();
    jumpExclamation->Play();
    PlayOneOf(AudioMaterials::jumps);
    skeleton->GetAnimations().Set(mouthTrack, "mouth_emotion_1", false)->timeScale = mouthTimeScale;
}

void DefaultJumpState::Exit() {
    if (current) current->Exit();
}

} // namespace Game::StackJump
