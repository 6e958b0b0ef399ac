#pragma once

#include "foundation/patterns/StateMachine.h"

namespace Game::Scripts::StateMachineModule {

/// A rule for changes of state. `IsCanTransit` counts only where `IsCanProvideResult` says so.
class ITransition {
public:
    virtual ~ITransition() = default;
    virtual bool IsCanProvideResult(StateClass from, StateClass to) const = 0;
    virtual bool IsCanTransit(StateClass from, StateClass to) const = 0;
};

/// A rule for one pair.
class Transition : public ITransition {
public:
    Transition(std::type_index from, std::type_index to) : From(from), To(to) {}
    const std::type_index From, To;

    bool IsCanProvideResult(StateClass from, StateClass to) const override {
        return from == From && to == To;
    }
};

class BooleanTransition : public Transition {
public:
    BooleanTransition(std::type_index from, std::type_index to, bool result)
        : Transition(from, to), result(result) {}
    bool IsCanTransit(StateClass, StateClass) const override { return result; }

private:
    bool result;
};

/// From a state to itself.
class SameTransition : public ITransition {
public:
    explicit SameTransition(bool result) : result(result) {}
    bool IsCanProvideResult(StateClass from, StateClass to) const override { return from == to; }
    bool IsCanTransit(StateClass, StateClass) const override { return result; }

private:
    bool result;
};

/// Only to states that are more important; with `equalAllow` also to equal ones.
class PriorityTransition : public ITransition {
public:
    PriorityTransition(std::map<std::type_index, int> priorities, bool equalAllow)
        : priorities(std::move(priorities)), equalAllow(equalAllow) {}

    bool IsCanProvideResult(StateClass from, StateClass to) const override {
        return from && to && priorities.contains(*from) && priorities.contains(*to);
    }
    bool IsCanTransit(StateClass from, StateClass to) const override {
        int rise = priorities.at(to.value()) - priorities.at(from.value());
        return rise > 0 || (rise == 0 && equalAllow);
    }

private:
    std::map<std::type_index, int> priorities;
    bool equalAllow;
};

/// The first rule that knows a change decides about it.
///
///     if (rules.IsCanTransit(machine.CurrentState(), typeid(Jump))) machine.Enter<Jump>();
class TransitionsHandler {
public:
    TransitionsHandler(bool resultIfNotExist, std::vector<std::shared_ptr<ITransition>> transitions)
        : resultIfNotExist(resultIfNotExist), transitions(std::move(transitions)) {}

    void SetTransitions(std::vector<std::shared_ptr<ITransition>> to) { transitions = std::move(to); }
    bool IsCanTransit(StateClass from, StateClass to) const {
        for (const auto& rule : transitions)
            if (rule->IsCanProvideResult(from, to)) return rule->IsCanTransit(from, to);
        return resultIfNotExist;
    }

private:
    bool resultIfNotExist;
    std::vector<std::shared_ptr<ITransition>> transitions;
};

} // namespace Game::Scripts::StateMachineModule
