/*
 * Lets a finger drag the end of a wire: the finger moves a handle, and a body eases after it. A
 * press makes the handle the target of the bottom part and its body kinematic, so that forces
 * don't pull against the finger. Release or switching off clears the target and hands the body
 * back to physics.
 */
#include "foundation/ropes/HookFollow.h"

#include "foundation/world/FingerInWorld.h"

using Engine::Body;
namespace FirstFinger = Engine::FirstFinger;

COMPONENT(HookFollow, Component, SetTarget)

constexpr float stickingRange = 0.5f; // units

Steps HookFollow::LampPosition() {
    for (size_t i = 0; i < targets.size(); ++i) {
        if (targets[i] && targets[i]->object->IsActive()) target = targets[i];
        co_await NextFrame();
    }
}

void HookFollow::OnFrame() {
    if (!target) return;
    const Vec2 goal = target->Position();
    if (followImmediate && inRange) return body->SetPosition(goal);
    // A share of the remaining way, so it slows as it nears: at speed 4 and 0.02 s a frame, 8 %.
    body->SetPosition(Engine::Mix(body->Position(), goal, Time::Delta() * speed));
    if (followImmediate && Distance(body->Position(), goal) < stickingRange) inRange = true;
}

namespace Location::SportClub {

COMPONENT(FollowWireDown, Component, SetEnableDisable)

void FollowWireDown::SetEnableDisable(bool enable) {
    isEnabled = enable;
    if (!enable) LetGo();
}

void FollowWireDown::OnFrame() {
    if (!isEnabled) return;
    const Vec2 finger = FingerInWorld();
    if (FirstFinger::IsPressed()) {
        Grab();
        // Without this, the jump from where the last touch ended would count as movement.
        prevClickPos = finger;
    }
    if (FirstFinger::IsHeld()) {
        transform->SetPosition(
            {std::max(minX, std::min(finger.x, maxX)), std::max(minY, std::min(finger.y, maxY))});
        delta = std::min(Distance(finger, prevClickPos), 1.f);
    }
    if (FirstFinger::IsReleased()) LetGo();
    prevClickPos = finger;
}

void FollowWireDown::Grab() {
    bottomWirePart->target = transform;
    Body& end = *bottomWirePart->Get<Body>();
    end.SetKinematic(true);
    end.Halt();
}

void FollowWireDown::LetGo() {
    bottomWirePart->target = nullptr;
    bottomWirePart->Get<Body>()->SetKinematic(false);
    delta = 0;
}

} // namespace Location::SportClub
