#pragma once

#include "engine/Engine.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/patterns/StateMachine.h"
#include <queue>

namespace Game::RurerEdar::DanceBattle::Scripts {

/// What a dancer can be busy with. It stands beside her skeleton.
class CharacterState : public Component, public ::Game::Scripts::StateMachineModule::IState {
public:
    using IStateMachineHandler = ::Game::Scripts::StateMachineModule::IStateMachineHandler;

    void SetStateMachine(IStateMachineHandler& handler) { stateMachineHandler = &handler; }

protected:
    Engine::SkeletonPlayer& Skeleton() const { return *Get<Engine::SkeletonPlayer>(); }
    void ReturnToIdle();

private:
    IStateMachineHandler* stateMachineHandler = nullptr; ///< on the same object
};

/// She sways to the music.
class IdleState : public CharacterState {
public:
    void Enter() override;
    void Exit() override {}

private:
    std::vector<std::string> idleAnimations{"dance_idle_0"};
    FIELDS(idleAnimations)
};

/// She dances the moves that she has earned, one after the other. Leaving it drops those that still wait.
class ActionState : public CharacterState {
public:
    void AddActionAnimation(std::string name) { animations.push(std::move(name)); }
    void Enter() override { Start(actionsRoutine, Dance()); }
    void Exit() override;

private:
    Steps Dance();

    float actionDuration = 0.5f; ///< s for each, however long it is
    Running actionsRoutine;
    std::queue<std::string> animations;
    FIELDS(actionDuration)
};

/// One animation, and back to idle.
class OneShotState : public CharacterState {
public:
    explicit OneShotState(std::string animationName = "") : animationName(std::move(animationName)) {}

    void Enter() override;
    void Exit() override { Engine::Stop(playing); }

    FIELDS(animationName)

private:
    Steps PlayOnce();

    std::string animationName;
    Running playing;
};

/// That was the wrong button.
class NoState : public OneShotState {
public:
    NoState() : OneShotState("no") {}
};

/// She has won.
class FunState : public OneShotState {
public:
    FunState() : OneShotState("joy_1") {}
};

/// She has lost.
class SadState : public OneShotState {
public:
    SadState() : OneShotState("sad") {}
};

/// A whole dance of her own.
class DanceState : public OneShotState {
public:
    DanceState() : OneShotState("dancing_1") {}
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
