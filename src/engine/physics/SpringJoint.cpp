#include "engine/physics/SpringJoint.h"

namespace Engine {

COMPONENT(SpringJoint, Component)

constexpr float highestFrequency = 10; // swings a second; the physics steps can't follow faster ones

void SpringJoint::OnCreated() {
    body = Get<Body>();
    origin = transform->Position();
}

void SpringJoint::OnPhysicsStep() {
    if (!body || !body->IsShown() || body->IsKinematic()) return;
    const Vec2 away = body->Position() - (anchor ? Vec2(anchor->Position()) : origin);
    const Vec2 stretch = away - away.Normalized() * distance;
    const float rate = 2 * pi * std::min(frequency, highestFrequency), step = Time::Delta();
    const Vec2 pulled = body->Velocity() - stretch * (rate * rate * step);
    // A spring with a length brakes only along itself, so that a pendulum swings on.
    const Vec2 braked = distance > 0 ? away.Normalized() * Dot(pulled, away.Normalized()) : pulled;
    const float brake = 2 * damping * rate * step;
    body->SetVelocity(pulled - braked * (brake / (1 + brake)));
}

} // namespace Engine
