#pragma once

#include "physics3d/Bullet.h"
#include "physics3d/Physics3D.h"

namespace Engine {

/// One collider as Bullet has it, in the space of the thing that it belongs to.
struct Part3D {
    /// `shape` stays none when the collider has no room, as at scale 0.
    Part3D(Collider3D& collider, int number, const Matrix& place);

    /// `direction` has length 1.
    std::optional<RayHit3D> CastRay(Vec3 from, Vec3 direction, float distance) const;

    Ref<Collider3D> collider;
    int number;   ///< a collider gets a higher one each time that it is shown
    Matrix place; ///< of the collider's object, when this was made
    Vec3 middle;  ///< where the shape's origin is
    Vec3 half;    ///< of the box around it
    std::unique_ptr<btConvexShape> shape;
};

} // namespace Engine
