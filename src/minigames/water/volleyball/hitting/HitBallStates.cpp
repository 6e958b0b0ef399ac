/*
 * Plays a doll's hits on a track above her legs. When the ball comes within reach,
 * CharacterHitBallStateMachine notes its speed and picks a standing or a jumping hit; the state
 * sets its pace by that speed and lets Lunge reach for the ball. The animation's event then
 * strikes through Ball::Push, and its end returns the machine to NoHitBallState, ready for the
 * next hit.
 */
#include "minigames/water/volleyball/hitting/HitBallStates.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/audio/AudioController.h"
#include "minigames/water/volleyball/dolls/Course.h"

namespace Game::WaterClub::Volleyball::Scripts {

using namespace KOZ;

COMPONENT(HitBallState, DollState)
COMPONENT(GroundHitBallState, HitBallState)
COMPONENT(JumpHitBallState, HitBallState)
COMPONENT(CharacterHitBallStateMachine, Component)

constexpr int hitTrack = 1;
constexpr float shareInTheAir = 0.5f; // of the leap's root motion

void HitBallState::Initialize(Ref<CharacterHitBallStateMachine> owner) {
    DollState::Initialize(owner);
    // The base keeps the machine only as a handler to change states with; this one also gives the
    // ball and its speed.
    characterHitBallStateMachine = owner;
}

void HitBallState::Initialize(std::shared_ptr<IStateCommand> onEnter, std::shared_ptr<IStateCommand> onExit) {
    onEnterCommand = std::move(onEnter);
    onExitCommand = std::move(onExit);
}

void HitBallState::Enter() {
    Engine::AnimationState& animations = skeletonAnimation->GetAnimations();
    animations.eventCame.Add(&listening, [this](auto&, const std::string& event) {
        if (event == hitBallEventName) Strike();
    });

    const auto entry =
        animations.Set(hitTrack, EnumerableExtensions::GetRandomElement(animationNames), false);
    // For limits of 4 and 12, a ball at 8 gives a haste of 0.5; with time scales from 1 to 1.5 the
    // move then plays at 1.25.
    const float haste = Engine::InverseLerp(minBallVelocityMagnitude, maxBallVelocityMagnitude,
                                            characterHitBallStateMachine->BallVelocityMagnitude);
    entry->timeScale = Engine::Mix(minAnimationTimeScale, maxAnimationTimeScale, haste);
    entry->completed.Add(&listening, [this](auto&) {
        skeletonAnimation->GetAnimations().FadeOut(hitTrack, mixDuration);
        OnAnimationCompleted();
    });
    // The ball may have left her reach by now; then she hits without a lunge.
    if (const auto ball = characterHitBallStateMachine->BallInReach()) lunge->Reach(ball, entry, strikeTime);
    if (onEnterCommand) onEnterCommand->Execute();
}

void HitBallState::Exit() {
    // Events of the move that is fading out must not strike any more.
    listening.Drop();
    if (onExitCommand) onExitCommand->Execute();
}

void HitBallState::Strike() {
    // This zone is separate from the reach that started the hit, so a hit can miss.
    if (!ballInTriggerCheckerForHit->BallInTrigger()) return;
    AudioController::PlaySound(EnumerableExtensions::GetRandomElement(hitBallSounds), StreamGroup::FX);
    ballInTriggerCheckerForHit->GetBall()->Push(stateOwner);
}

void GroundHitBallState::OnAnimationCompleted() { machine->Enter<NoHitBallState>(); }

void JumpHitBallState::Initialize() {
    // The jump hooks into the common Enter and Exit through these commands, so its own listener
    // lives as long as the state.
    Initialize(std::make_shared<ActionCommand>([this] { BeginJump(); }),
               std::make_shared<ActionCommand>([this] { jumping.Drop(); }));
}

void JumpHitBallState::BeginJump() {
    // Holds her in place until "take_off"; from there to "landing" half of the animation's own
    // movement carries her.
    skeletonRootMotion->horizontalScale = 0;
    skeletonAnimation->GetAnimations().eventCame.Add(&jumping, [this](auto&, const std::string& event) {
        if (event == "take_off") skeletonRootMotion->horizontalScale = shareInTheAir;
        if (event == "landing") skeletonRootMotion->horizontalScale = 0;
    });
}

void JumpHitBallState::OnAnimationCompleted() {
    // Full root motion is given back before the hit ends, as her runs are carried by it.
    skeletonRootMotion->horizontalScale = 1;
    machine->Enter<NoHitBallState>();
}

void CharacterHitBallStateMachine::OnCreated() {
    ballInTriggerChecker->BallEntered.Add(this, &CharacterHitBallStateMachine::OnBallEntered);
    groundHitBallState->Initialize(Ref(this));
    jumpHitBallState->Initialize(Ref(this));
    // Adds the jump's commands; the call before it only sets the machine.
    jumpHitBallState->Initialize();
    SetStates({Lent(*groundHitBallState), Lent(*jumpHitBallState), std::make_shared<NoHitBallState>()});
    // A hit starts only from this state, so the machine has to be in it from the beginning.
    Enter<NoHitBallState>();
}

// BallEntered comes once a visit, so this catches a ball still in reach after a hit has ended. It
// must fly her way: with a condition of 1, a velocity x of 3 or 0 starts a hit, -3 does not.
void CharacterHitBallStateMachine::OnFrame() {
    if (!IsIn<NoHitBallState>() || !ballInTriggerChecker->BallInTrigger()) return;
    const Vec2 velocity = ballInTriggerChecker->GetBall()->Velocity();
    if (int(SignOf(velocity.x)) == velocitySignCondition) OnBallEntered(velocity.Length());
}

void CharacterHitBallStateMachine::OnBallEntered(float speed) {
    // Set before the state is entered, since Enter reads it for the pace.
    BallVelocityMagnitude = speed;
    if (!IsIn<NoHitBallState>()) return;
    // Draws 0 or 1, an even chance for either hit.
    if (Random::Int(0, 2) == 0)
        Enter<GroundHitBallState>();
    else
        Enter<JumpHitBallState>();
}

} // namespace Game::WaterClub::Volleyball::Scripts
