#include "minigames/water/snake/casters/Casters.h"

namespace ZudoZizo::Snake {

COMPONENT(Raycaster2D, Caster2D)
COMPONENT(Circlecaster2D, Caster2D)

int Raycaster2D::CastCommand(const Engine::Matrix& pose, std::span<Engine::RayHit> into) const {
    return Engine::Physics::CastRay(pose * settings.from, pose.Direction(settings.direction.Normalized()),
                                    settings.distance, into, settings.layerMask);
}

int Circlecaster2D::CastCommand(const Engine::Matrix& pose, std::span<Engine::RayHit> into) const {
    return Engine::Physics::CastCircle(pose * settings.from, settings.radius,
                                       pose.Direction(settings.direction.Normalized()), settings.distance,
                                       into, settings.layerMask);
}

} // namespace ZudoZizo::Snake
