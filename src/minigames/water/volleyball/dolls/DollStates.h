#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/patterns/StateMachine.h"

namespace Game::WaterClub::Volleyball::Scripts {

using ::Game::Scripts::StateMachineModule::IState;
using ::Game::Scripts::StateMachineModule::IStateMachineHandler;
using ::Game::Scripts::StateMachineModule::IStateMachineWithCurrentState;
using ::Game::Scripts::StateMachineModule::StateClass;
using ::Game::Scripts::StateMachineModule::StateMachine;

/// A state that is a component, and is played by a doll's skeleton.
class DollState : public Component, public IState {
public:
    /// The machine through which it leads to other states.
    void Initialize(Ref<IStateMachineHandler> owner) { machine = owner; }
    /// For that machine's list; the state stays its object's.
    std::shared_ptr<IState> Lent() { return {std::shared_ptr<void>(), this}; }

protected:
    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<IStateMachineHandler> machine;
    Connections listening; ///< dropped when the state is left
    FIELDS(skeletonAnimation)
};

/// A component that has a state machine.
class DollStateMachine : public Component, public IStateMachineWithCurrentState {
public:
    using IStateMachineHandler::Enter;
    StateClass CurrentState() const override { return stateMachine.CurrentState(); }
    template <class State> bool IsIn() const { return CurrentState() == std::type_index(typeid(State)); }

protected:
    void Enter(std::type_index state) override { stateMachine.Enter(state); }

    struct : StateMachine {
        using StateMachine::Enter;
    } stateMachine;
};

} // namespace Game::WaterClub::Volleyball::Scripts
