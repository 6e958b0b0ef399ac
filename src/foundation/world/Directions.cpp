#include "foundation/world/Directions.h"

namespace {

float AngleOf(Vec2 direction) { return Engine::Degrees(std::atan2(direction.y, direction.x)); }

} // namespace

float Game::Scripts::Utils::VectorUtils::GetAngleToTarget2D(Vec2 self, Vec2 target) {
    return AngleOf(target - self);
}

void Utils2D::LookAt2D(Transform& from, Vec2 target, Vec2 localUp) {
    const Vec3 angles = from.LocalAngles();
    from.SetLocalAngles({angles.x, angles.y, AngleOf(target - from.Position()) - AngleOf(localUp)});
}
