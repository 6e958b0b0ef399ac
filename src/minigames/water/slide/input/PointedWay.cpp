/*
 * Turns a touch into a goal in the world and, in each physics step, into a push of the joystick
 * towards it, until the racer has passed it. Pressing the stick drops the goal.
 */
#include "minigames/water/slide/input/PointedWay.h"

#include "engine/input/Fingers.h"

namespace Game::WaterSlide {

COMPONENT(PointedWay, Component)

constexpr float leastWay = 3; // units along the slide that she needs to cross it to where she is shown

void PointedWay::Initialize(Ref<Engine::Camera> worldCamera, Ref<Rigidbody2DVelocityMovement> racer) {
    camera = std::move(worldCamera);
    this->racer = std::move(racer);
}

void PointedWay::OnDrag(Engine::PointerEvent& event) {
    if (!racer->isMovementAllowed) return;
    finger = event.finger;
    AimAt(event.position);
}

void PointedWay::OnPointerUp(Engine::PointerEvent& event) {
    if (finger == event.finger) finger.reset();
}

void PointedWay::AimAt(Vec2 touched) {
    const Vec2 point = camera->ScreenToWorld(touched);
    // With a direction of length 1, a touch 1 unit ahead lacks 2 of the 3 units, so the goal moves
    // 2 further along the slide; one 5 ahead stays put.
    const float missing = std::max(leastWay - racer->Seen(point).x, 0.f);
    goal = point + racer->movementDirection * missing;
}

void PointedWay::OnPhysicsStep() {
    if (joystick->IsPressed()) goal.reset();
    if (!goal) return;
    if (racer->Seen(*goal).x <= 0) {
        goal.reset();
        if (finger && Engine::Fingers::Holds(*finger)) AimAt(Engine::Fingers::Find(*finger)->position);
    }
    // The step that drops a passed goal pushes zero here once; later steps return above and leave
    // the stick alone.
    joystick->Push(goal ? racer->PushTowards(*goal) : Vec2{});
}

} // namespace Game::WaterSlide
