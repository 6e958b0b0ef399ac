#include "foundation/world/Directions.h"

namespace {

float AngleOf(Vec2 direction) { return Engine::Degrees(std::atan2(direction.y, direction.x)); }

} // namespace

namespace Game::Scripts::Utils {

float VectorUtils::GetAngleToTarget2D(Vec2 self, Vec2 target) { return AngleOf(target - self); }

float VectorUtils::WrapAngle(float angle) {
    const float rest = std::fmod(angle, 360.f);
    return rest > 180 ? rest - 360 : rest;
}

float VectorUtils::UnwrapAngle(float angle) { return angle >= 0 ? angle : 360 - std::fmod(-angle, 360.f); }

float VectorUtils::InverseLerp(Vec3 a, Vec3 b, Vec3 value) {
    const Vec3 line = b - a;
    return line.LengthSquared() > 0 ? Dot(value - a, line) / line.LengthSquared() : 0;
}

} // namespace Game::Scripts::Utils

void Utils2D::LookAt2D(Transform& from, Vec2 target, Vec2 localUp) {
    const Vec3 angles = from.LocalAngles();
    from.SetLocalAngles({angles.x, angles.y, AngleOf(target - from.Position()) - AngleOf(localUp)});
}
