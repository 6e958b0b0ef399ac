/*
 * Filters requests for a racer's moves through shared rules before they reach the state machine.
 * Creation hands the machine to the states that return to idling and registers them along with the
 * idle state. Afterwards a collision with a physics obstacle asks for the hit move like any other
 * request.
 */
#include "minigames/water/slide/animation/AnimationStateMachine.h"

#include "foundation/patterns/Transitions.h"
#include "minigames/water/slide/obstacles/PhysicsObstacles.h"

namespace Game::WaterSlide {

using namespace Scripts::StateMachineModule;

COMPONENT(AnimationStateMachine, Component)

namespace {

const TransitionsHandler& Rules() {
    static const std::map<std::type_index, int> priorities{
        {typeid(IdleState), 0},      {typeid(HitState), 1},     {typeid(BonusTakeState), 2},
        {typeid(SpeedDownState), 3}, {typeid(SpeedUpState), 3}, {typeid(FountainState), 5},
        {typeid(WhirlpoolState), 5}, {typeid(JumpState), 6},    {typeid(WinState), 10},
        {typeid(LoseState), 10}};
    // Speeding up and slowing down share priority 3, so the pair gets rules of its own, both ways.
    // Otherwise rank decides: a hit (1) is dropped during a jump (6), while a win (10) cuts the
    // jump short.
    static const TransitionsHandler rules(
        true, {std::make_shared<SameTransition>(false),
               std::make_shared<BooleanTransition>(typeid(SpeedUpState), typeid(SpeedDownState), true),
               std::make_shared<BooleanTransition>(typeid(SpeedDownState), typeid(SpeedUpState), true),
               std::make_shared<PriorityTransition>(priorities, false)});
    return rules;
}

} // namespace

void AnimationStateMachine::OnCreated() {
    collisionEnter->OnEnter.Add(this, &AnimationStateMachine::OnCollision);
    if (stateToIdleTransitions.empty())
        stateToIdleTransitions = object->GetAll<AnimationStateToIdleTransition>();

    std::vector<std::shared_ptr<IState>> states;
    for (const auto& state : stateToIdleTransitions) {
        // They get the machine itself, not this component: idling has rank 0 and would be refused
        // by `Enter` here.
        state->Initialize(stateMachine);
        states.push_back(Lent(*state));
    }
    states.push_back(Lent(*idleState));
    stateMachine.SetStates(std::move(states));
}

void AnimationStateMachine::Enter(std::type_index state) {
    if (Rules().IsCanTransit(stateMachine.CurrentState(), state)) stateMachine.Enter(state);
}

void AnimationStateMachine::OnCollision(const Engine::Contact& contact) {
    if (contact.object.Get<PhysicsObstacle>()) Enter<HitState>();
}

} // namespace Game::WaterSlide
