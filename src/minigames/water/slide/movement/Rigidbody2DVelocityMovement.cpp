#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"

namespace Game::WaterSlide {

COMPONENT(Rigidbody2DVelocityMovement, Component)
COMPONENT(ConstantRotation, Component)

void Rigidbody2DVelocityMovement::OnPhysicsStep() {
    if (!isMovementAllowed) return;
    const Vec2 input = inputSystem ? inputSystem->Direction() : Vec2{};
    const Vec2 across{std::abs(movementDirection.y), std::abs(movementDirection.x)};
    const Vec2 target =
        movementDirection * movementDirectionMultiplier + across * input * inputDirectionMultiplier;
    SetVelocity(
        SmoothDamp(Velocity(), target, velocity, Time::stepLength, velocityChangeSpeed, Time::Delta()));
}

void ConstantRotation::OnPhysicsStep() {
    body->SetSpin(0);
    body->SetRotation(0);
}

} // namespace Game::WaterSlide
