#include "minigames/sport/stack_jump/doll/Character.h"

#include "engine/physics/Body.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::StackJump {

using MiniGames::Contestant;
using Scripts::StateMachineModule::Lent;

COMPONENT(Character, Component)

void Character::OnCreated() {
    homeX = transform->Position().x;
    defaultJumpState->SetStateMachine(*this);
    megaJumpState->SetStateMachine(*this);
    animatedTransitionToIdle->SetStateMachine(*this);
    SetStates(
        {Lent(*defaultJumpState), Lent(*idleState), Lent(*megaJumpState), Lent(*animatedTransitionToIdle)});
}

void Character::InitializeSkin() {
    Contestant::Player(Contestant::StandingPose::Front).Dress(*doll);
    Enter<IdleState>();
}

bool Character::IsInJump() const { return IsIn<DefaultJumpState>() || IsIn<MegaJumpState>(); }

// No pillow pushes her off the tower, or throws her up.
void Character::OnPhysicsStep() {
    Engine::Body& body = *Get<Engine::Body>();
    body.SetVelocity({0, std::min(body.Velocity().y, 0.f)});
    if (transform->Position().x != homeX) transform->SetX(homeX);
}

} // namespace Game::StackJump
