/*
 * Turns a collider's settings into a Shape3D already taken through the given matrix, so that scale
 * is part of the points, centre and radius. Sizes left at 0, or an empty point list, are filled
 * from the mesh on the same object.
 */
#include "physics3d/Collider3D.h"

#include "engine/draw/MeshRenderer.h"
#include "physics3d/Body3D.h"

namespace Engine {

COMPONENT(Collider3D, Component)
COMPONENT(SphereCollider3D, Collider3D)
COMPONENT(BoxCollider3D, Collider3D)
COMPONENT(ConvexCollider3D, Collider3D)

Ref<Body3D> Collider3D::GetBody() const {
    // Only the nearest body is asked: when that one is hidden the collider counts as scenery, even
    // if a shown body stands further up.
    Ref<Body3D> body = GetAbove<Body3D>();
    return body && body->IsShown() ? body : nullptr;
}

std::pair<Vec3, Vec3> Collider3D::MeshBox() const {
    const Ref<MeshRenderer> renderer = Get<MeshRenderer>();
    if (!renderer) return {{}, {1, 1, 1}};
    const auto [low, high] = renderer->GetMesh().Extent();
    return {(low + high) / 2, high - low};
}

float SphereCollider3D::Radius() const { return radius > 0 ? radius : MeshBox().second.y / 2; }

Shape3D SphereCollider3D::Shape(const Matrix& to) const {
    // A ball can't be stretched, so the longest axis decides: radius 0.5 under scale (1, 2, 1)
    // becomes 1.
    const float scale = std::max({to.right.Length(), to.up.Length(), to.forward.Length()});
    return {.center = to * (radius > 0 ? offset : offset + MeshBox().first), .radius = Radius() * scale};
}

Shape3D BoxCollider3D::Shape(const Matrix& to) const {
    // The mesh's middle counts only along with its size. A size of (2, 4, 6) puts the corners 1, 2
    // and 3 to either side of `offset`.
    const auto [middle, whole] = size == Vec3() ? MeshBox() : std::pair(Vec3(), size);
    Shape3D shape;
    for (float x : {-0.5f, 0.5f})
        for (float y : {-0.5f, 0.5f})
            for (float z : {-0.5f, 0.5f})
                shape.points.push_back(to * (offset + middle + whole * Vec3(x, y, z)));
    return shape;
}

Shape3D ConvexCollider3D::Shape(const Matrix& to) const {
    const Ref<MeshRenderer> renderer = Get<MeshRenderer>();
    Shape3D shape{.points = points.empty() && renderer ? renderer->HullPoints() : points};
    for (Vec3& point : shape.points) point = to * (offset + point);
    return shape;
}

} // namespace Engine
