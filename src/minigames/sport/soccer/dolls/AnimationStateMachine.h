#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/patterns/StateMachine.h"
#include "framework/audio/AudioController.h"

namespace Game::SportClub::Soccer::Scripts::Animations {

namespace StateMachineModule = ::Game::Scripts::StateMachineModule;

/// One move of a footballer, which fades out when it is left.
class AnimationState : public Engine::Tracked, public StateMachineModule::IState {
public:
    AnimationState(Ref<Engine::SkeletonPlayer> skeletonAnimation,
                   StateMachineModule::IStateMachineHandler& machine)
        : skeletonAnimation(skeletonAnimation), stateMachineHandler(machine) {}
    void Exit() override;

protected:
    /// Afterwards she is idle.
    void PlayOnce(std::string_view animationName, float speed = 1);

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    StateMachineModule::IStateMachineHandler& stateMachineHandler;
};

/// One way of standing after the other, by chance.
struct Idle : AnimationState {
    using AnimationState::AnimationState;
    void Enter() override;
};

class Run : public AnimationState {
public:
    using AnimationState::AnimationState;
    ~Run() override { StopSteps(); }
    void Enter() override;
    void Exit() override;

private:
    void StopSteps();
    KOZ::PlayingSound steps;
};

struct Jump : AnimationState {
    using AnimationState::AnimationState;
    void Enter() override;
};

struct KickIdle : AnimationState {
    using AnimationState::AnimationState;
    void Enter() override;
};

struct KickForwardInRun : AnimationState {
    using AnimationState::AnimationState;
    void Enter() override { PlayOnce("soccer_hit_ball_run_forward"); }
};

struct KickUpInRun : AnimationState {
    using AnimationState::AnimationState;
    void Enter() override { PlayOnce("soccer_hit_ball_run_up"); }
};

/// Shows what a footballer does: `Enter<Run>()`. She starts idle.
class AnimationStateMachine : public Component, public StateMachineModule::StateMachine {
public:
    void OnCreated() override;
    void OnStarted() override { Enter<Idle>(); }

private:
    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    FIELDS(skeletonAnimation)
};

} // namespace Game::SportClub::Soccer::Scripts::Animations
