#pragma once

#include <map>
#include <memory>
#include <optional>
#include <typeindex>
#include <vector>

namespace Game::Scripts::StateMachineModule {

/// Which state: `typeid(Running)`, or none.
using StateClass = std::optional<std::type_index>;

class IState {
public:
    virtual ~IState() = default;
    virtual void Enter() = 0;
    virtual void Exit() = 0;
};

/// For a machine's list: a state that somebody else owns, such as a component.
inline std::shared_ptr<IState> Lent(IState& state) { return {std::shared_ptr<void>(), &state}; }

/// What a state gets that leads to other states by itself.
class IStateMachineHandler {
public:
    virtual ~IStateMachineHandler() = default;
    template <class State> void Enter() { Enter(std::type_index(typeid(State))); }

protected:
    virtual void Enter(std::type_index state) = 0;
};

class IStateMachineWithCurrentState : public IStateMachineHandler {
public:
    /// None before the first `Enter`.
    virtual StateClass CurrentState() const = 0;
    template <class State> bool IsIn() const { return CurrentState() == std::type_index(typeid(State)); }
};

/// One state at a time, each of a class of its own. It never refuses: who wants rules asks a
/// `TransitionsHandler` first.
///
///     StateMachine doll({std::make_shared<Idle>(), std::make_shared<Jump>()});
///     doll.Enter<Jump>();
class StateMachine : public IStateMachineWithCurrentState {
public:
    using IStateMachineHandler::Enter;

    StateMachine() = default;
    explicit StateMachine(std::vector<std::shared_ptr<IState>> states) { SetStates(std::move(states)); }

    /// In place of those that were there; the current one goes on. Two of the same class are an error.
    void SetStates(std::vector<std::shared_ptr<IState>> states);
    StateClass CurrentState() const override;
    /// Leaves the current state first, also when it is the same. Throws when there is no such state; the one
    /// that was left then stays the current one.
    void Enter(std::type_index state) override;

private:
    std::map<std::type_index, std::shared_ptr<IState>> states;
    std::shared_ptr<IState> current;
};

} // namespace Game::Scripts::StateMachineModule
