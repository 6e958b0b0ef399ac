#include "minigames/sport/soccer/dolls/AnimationStateMachine.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::SportClub::Soccer::Scripts::Animations {

using ::Game::Scripts::Extensions::EnumerableExtensions;
using KOZ::AudioController;

COMPONENT(AnimationStateMachine, Component)

constexpr float fadeTime = 0.2f;          // s
constexpr float standingKickSpeed = 1.6f; // the move is made for the club's slower game
constexpr std::array idleNames{"idle_1", "idle_2", "idle_3", "idle_4"};

// A move that is faded out or replaced tells of no end, so its listener can stay.
void AnimationState::Exit() { skeletonAnimation->GetAnimations().FadeOut(0, fadeTime); }

void AnimationState::PlayOnce(std::string_view animationName, float speed) {
    const auto move = skeletonAnimation->Play(animationName, false);
    move->timeScale = speed;
    move->completed.Add(this, [this](Engine::TrackEntry&) { stateMachineHandler.Enter<Idle>(); });
}

void Idle::Enter() {
    const auto move = skeletonAnimation->Play(EnumerableExtensions::GetRandomElement(idleNames), true);
    move->completed.Add(this, [this](Engine::TrackEntry&) { Enter(); });
}

void Run::Enter() {
    skeletonAnimation->Play("soccer_run", true);
    steps = AudioController::PlaySound("SFX_football_grass_run_loop", KOZ::StreamGroup::FX, 1, true);
}

void Run::Exit() {
    StopSteps();
    AnimationState::Exit();
}

void Run::StopSteps() {
    if (steps) steps.Stop();
}

void Jump::Enter() {
    AudioController::PlaySound("SFX_football_grass_jump");
    PlayOnce("soccer_jump");
}

void KickIdle::Enter() { PlayOnce("soccer_attack", standingKickSpeed); }

template <class... State>
static std::vector<std::shared_ptr<StateMachineModule::IState>>
MakeStates(Ref<Engine::SkeletonPlayer> skeleton, AnimationStateMachine& machine) {
    return {std::make_shared<State>(skeleton, machine)...};
}

void AnimationStateMachine::OnCreated() {
    SetStates(MakeStates<Idle, Run, KickUpInRun, KickForwardInRun, KickIdle, Jump>(skeletonAnimation, *this));
}

} // namespace Game::SportClub::Soccer::Scripts::Animations
