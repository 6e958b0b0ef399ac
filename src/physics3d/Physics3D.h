#pragma once

#include "physics3d/Body3D.h"
#include "physics3d/Contact3D.h"

namespace Engine {

struct RayHit3D {
    Ref<Collider3D> collider;
    Vec3 point;
    Vec3 normal; ///< of the surface
    float distance = 0;
};

/// Questions to the world in space. Gravity, and which layers meet, are those of `Physics`.
namespace Physics3D {

/// The nearest solid collider on the way; it knows every move and switch made before. One in which the ray
/// starts does not count, unless the start has just sunk into it: a ray down from a foot finds the floor, not
/// the foot.
std::optional<RayHit3D> CastRay(Vec3 from, Vec3 direction, float distance, LayerMask mask = {});

} // namespace Physics3D

} // namespace Engine
