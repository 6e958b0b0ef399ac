#include "foundation/patterns/StateMachine.h"

#include <stdexcept>

namespace Game::Scripts::StateMachineModule {

static std::type_index ClassOf(const IState& state) { return typeid(state); }

void StateMachine::SetStates(std::vector<std::shared_ptr<IState>> given) {
    states.clear();
    for (std::shared_ptr<IState>& state : given) {
        std::type_index type = ClassOf(*state);
        if (!states.emplace(type, std::move(state)).second)
            throw std::invalid_argument(std::string("two states of the class ") + type.name());
    }
}

StateClass StateMachine::CurrentState() const {
    if (!current) return std::nullopt;
    return ClassOf(*current);
}

void StateMachine::Enter(std::type_index state) {
    if (current) current->Exit();
    auto found = states.find(state);
    if (found == states.end()) throw std::out_of_range(std::string("no state of the class ") + state.name());
    current = found->second;
    std::shared_ptr<IState> entered = current; // it may lead on to the next one at once
    entered->Enter();
}

} // namespace Game::Scripts::StateMachineModule
