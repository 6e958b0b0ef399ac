#include "foundation/world/Rigidbody2DExtensions.h"

#include "engine/physics/Physics.h"

namespace Game::Scripts::Extensions {

void Rigidbody2DExtensions::JumpTo(Engine::Body& body, Vec2 target, float angle) {
    const Vec2 way = target - body.Position();
    const float distance = std::abs(way.x), radians = Engine::Radians(angle), slope = std::tan(radians);
    const float gravity = std::abs(Engine::Physics::Gravity()) * body.GravityScale();
    const float speedSquared = (distance + way.y / slope) * gravity / std::sin(2 * radians);
    if (speedSquared > 0)
        body.Push(Vec2(way.x, distance * slope).Normalized() * (std::sqrt(speedSquared) * body.Mass()));
}

void Rigidbody2DExtensions::AddExplosionForce(Engine::Body& body, float force, Vec3 position, float radius) {
    if (radius <= 0) return;
    const Vec3 way = body.transform->Position() - position;
    body.AddForce(way.Normalized() * (force * (1 - way.Length() / radius)));
}

} // namespace Game::Scripts::Extensions
