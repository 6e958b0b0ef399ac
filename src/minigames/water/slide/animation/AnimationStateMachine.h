#pragma once

#include "foundation/world/ContactRelays.h"
#include "minigames/water/slide/animation/AnimationStates.h"

namespace Game::WaterSlide {

/// Decides which move a racer shows. `Enter` is a request: it is dropped unless the new state matters more
/// than the one that she is in.
class AnimationStateMachine : public Component, public IStateMachineHandler {
public:
    using IStateMachineHandler::Enter;

    template <class State> bool IsIn() const { return stateMachine.IsIn<State>(); }

    void OnCreated() override;

private:
    void Enter(std::type_index state) override;
    void OnCollision(const Engine::Contact& contact);

    Ref<IdleState> idleState;
    /// One of each kind. If not said: those on its object.
    std::vector<Ref<AnimationStateToIdleTransition>> stateToIdleTransitions;
    Ref<Scripts::Common::CollisionEnterRelay> collisionEnter;
    /// Knows no rules; the states return to idling through it.
    Scripts::StateMachineModule::StateMachine stateMachine;
    FIELDS(idleState, stateToIdleTransitions, collisionEnter)
};

} // namespace Game::WaterSlide
