/*
 * Smooths a body's velocity towards a target made of the slide's pull and the steering input.
 * Other code can ask where a point lies relative to that same direction, and which push leads
 * there.
 */
#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"

namespace Game::WaterSlide {

COMPONENT(Rigidbody2DVelocityMovement, Component)
COMPONENT(ConstantRotation, Component)

constexpr float fullPushFrom = 1; // units beside her way

static Vec2 LeftOf(Vec2 direction) { return {-direction.y, direction.x}; }

Vec2 Rigidbody2DVelocityMovement::Seen(Vec2 point) const {
    const Vec2 way = point - body->Position();
    return {Dot(way, movementDirection), Dot(way, LeftOf(movementDirection))};
}

Vec2 Rigidbody2DVelocityMovement::PushTowards(Vec2 point) const {
    // A point 0.3 units to her left gives a push of 0.3, and one 4 to her right a full push the
    // other way, so steering eases off as she draws level.
    return LeftOf(movementDirection) * std::clamp(Seen(point).y / fullPushFrom, -1.f, 1.f);
}

void Rigidbody2DVelocityMovement::OnPhysicsStep() {
    if (!isMovementAllowed) return;
    const Vec2 input = inputSystem ? inputSystem->Direction() : Vec2{};
    // On a slide along (1, 0) this is (0, 1), so only the input's y counts and the stick can't
    // change her pace along it.
    const Vec2 across{std::abs(movementDirection.y), std::abs(movementDirection.x)};
    const Vec2 target =
        movementDirection * movementDirectionMultiplier + across * input * inputDirectionMultiplier;
    SetVelocity(
        SmoothDamp(Velocity(), target, velocity, Time::stepLength, velocityChangeSpeed, Time::Delta()));
}

void ConstantRotation::OnPhysicsStep() {
    // A spin left over from a bump would turn the body again after its rotation is reset.
    body->SetSpin(0);
    body->SetRotation(0);
}

} // namespace Game::WaterSlide
