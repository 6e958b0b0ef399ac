#pragma once

#include "foundation/patterns/StateMachine.h"
#include "minigames/sport/stack_jump/doll/CollisionChecker.h"
#include "minigames/sport/stack_jump/doll/Companions.h"

namespace Game::StackJump {

using Scripts::StateMachineModule::IState;
using Scripts::StateMachineModule::IStateMachineHandler;

class IdleState : public Component, public IState {
public:
    void Enter() override;
    void Exit() override {}
    void ReplaceIdleAnimations(std::vector<std::string> names) { idleAnimationNames = std::move(names); }

private:
    Ref<Engine::SkeletonPlayer> skeleton;
    std::vector<std::string> idleAnimationNames;
    FIELDS(skeleton, idleAnimationNames)
};

/// Plays how she lands, then leads to `IdleState`.
class AnimatedTransitionToIdle : public Component, public IState {
public:
    void SetStateMachine(IStateMachineHandler& handler) { stateMachineHandler = &handler; }
    /// The first proposal wins.
    void TryToSetNextTransition(const std::string& animation);
    void Enter() override;
    void Exit() override;

private:
    Ref<Engine::SkeletonPlayer> skeleton;
    FIELDS(skeleton)

    IStateMachineHandler* stateMachineHandler = nullptr;
    std::string nextAnimationName;
    Connections links;
};

/// One way to jump: take-off, flight and landing.
class JumpState : public Component, public IState {
public:
    void SetStateMachine(IStateMachineHandler& handler) { stateMachineHandler = &handler; }
    void Enter() override;
    void Exit() override;

private:
    Steps JumpStartRoutine();
    void Fly();
    void Land(const Tile& tile);
    void CompleteJump();

    std::string jumpStartAnimationName, jumpFlyAnimationName, jumpCompleteAnimationName;
    std::string lossBalanceAnimationName = "stack_jump_end_balance";
    Ref<AnimatedTransitionToIdle> animatedTransitionToIdle;
    Ref<Engine::SkeletonPlayer> skeleton;
    Ref<Jump> jump;
    Ref<CollisionChecker> collisionChecker;
    FIELDS(jumpStartAnimationName, jumpFlyAnimationName, jumpCompleteAnimationName, lossBalanceAnimationName,
           animatedTransitionToIdle, skeleton, jump, collisionChecker)

    IStateMachineHandler* stateMachineHandler = nullptr;
    Running takeOff;
    Connections links; ///< while it is the active state
};

class MegaJumpState : public JumpState {};

/// An ordinary jump, in one of its ways by chance.
class DefaultJumpState : public Component, public IState {
public:
    void SetStateMachine(IStateMachineHandler& handler);
    void Enter() override;
    void Exit() override;

private:
    std::vector<Ref<JumpState>> jumpStates;
    Ref<Engine::SkeletonPlayer> skeleton;
    Ref<JumpExclamation> jumpExclamation;
    FIELDS(jumpStates, skeleton, jumpExclamation)

    Ref<JumpState> current;
};

} // namespace Game::StackJump
