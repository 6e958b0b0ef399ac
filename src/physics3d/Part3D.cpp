/*
 * Makes Bullet's shape for one collider and answers rays against it. The constructor picks a
 * sphere, a box or a hull and centres it on `middle`; CastRay moves the ray by the same `middle`
 * and works out where it enters and leaves. Both sorts of shape give a Passage, so the rules on
 * where a ray may start and end are written only once.
 */
#include "physics3d/Part3D.h"

#include <BulletCollision/CollisionShapes/btConvexPolyhedron.h>
#include <LinearMath/btConvexHullComputer.h>

namespace Engine {

constexpr float smallest = 1e-3f; // units; what is thinner has no room
constexpr float margin = 0.01f;   // Bullet's skin around a hull
constexpr float sunk = 0.05f;     // how far inside a collider a ray may start and still find it

namespace {

/// Where a ray is inside a shape, as distances from its start.
struct Passage {
    // Negative when the ray starts beyond that point, so a start inside has `in` below 0 and `out`
    // above 0.
    float in, out;
    Vec3 normal;
};

std::optional<Passage> ThroughSphere(float radius, Vec3 from, Vec3 direction) {
    // The way to the point nearest the centre, which holds only for a direction of length 1. With
    // radius 1, a start at (0, 0, -3) and direction (0, 0, 1) it is 3, `rest` is 1, and the ray is
    // inside from 2 to 4.
    const float nearest = -Dot(from, direction);
    const float rest = radius * radius - (from + direction * nearest).LengthSquared();
    if (rest < 0) return {};
    const float in = nearest - std::sqrt(rest);
    return Passage{in, nearest + std::sqrt(rest), (from + direction * in) / radius};
}

std::optional<Passage> ThroughHull(const btConvexPolyhedron& hull, Vec3 from, Vec3 direction) {
    Passage passage{-INFINITY, INFINITY};
    for (int i = 0; i < hull.m_faces.size(); ++i) {
        const btScalar* plane = hull.m_faces[i].m_plane;
        const Vec3 normal{plane[0], plane[1], plane[2]};
        // `above` is the height over the face's plane, positive outside. Faces that the ray runs
        // against push `in` up, and those it leaves through pull `out` down. For a box of half
        // size 1 and a start 3 before its middle, the front face has above 2 and slope -1, so `in`
        // is 2; the back one has -4 and 1, so `out` is 4.
        const float above = Dot(normal, from) + plane[3], slope = Dot(normal, direction);
        // Parallel to this face and outside it: the ray can never get in.
        if (slope == 0 && above > 0) return {};
        if (slope > 0) passage.out = std::min(passage.out, -above / slope);
        if (slope < 0 && -above / slope > passage.in) passage = {-above / slope, passage.out, normal};
    }
    return passage.in <= passage.out ? std::optional(passage) : std::nullopt;
}

/// Bullet has a quicker and more exact way with a box that stands straight.
bool IsStraightBox(const std::vector<Vec3>& points, Vec3 half) {
    return points.size() == 8 && std::ranges::all_of(points, [&](Vec3 p) {
               return Distance({std::abs(p.x), std::abs(p.y), std::abs(p.z)}, half) < smallest;
           });
}

std::unique_ptr<btPolyhedralConvexShape> MakeHull(const std::vector<Vec3>& points) {
    btConvexHullComputer outer;
    // Leaves only the corners of the hull, so points inside it cost nothing later.
    outer.compute(&points[0].x, sizeof(Vec3), int(points.size()), 0, 0);
    return std::make_unique<btConvexHullShape>(outer.vertices[0].m_floats, outer.vertices.size());
}

} // namespace

Part3D::Part3D(Collider3D& of, int number, const Matrix& place)
    : collider(&of), number(number), place(place) {
    Shape3D form = of.Shape(place);
    if (form.radius > smallest) {
        middle = form.center;
        half = {form.radius, form.radius, form.radius};
        shape = std::make_unique<btSphereShape>(form.radius);
        return;
    }
    if (form.points.empty()) return;
    btVector3 low = ToBullet(form.points[0]), high = low;
    for (Vec3 point : form.points) {
        low.setMin(ToBullet(point));
        high.setMax(ToBullet(point));
    }
    middle = FromBullet(low + high) / 2;
    half = FromBullet(high - low) / 2;
    // Written with a negation so that a half size that is not a number is turned away too, and
    // `shape` stays none.
    if (!(half.x > smallest && half.y > smallest && half.z > smallest)) return;
    for (Vec3& point : form.points) point -= middle;
    auto hull = IsStraightBox(form.points, half) ? std::make_unique<btBoxShape>(ToBullet(half))
                                                 : MakeHull(form.points);
    hull->setMargin(std::min(margin, hull->getMargin()));
    // CastRay needs this as well: it reads the faces that are built here.
    hull->initializePolyhedralFeatures(); // a face then rests on a face at once, not corner by corner
    shape = std::move(hull);
}

std::optional<RayHit3D> Part3D::CastRay(Vec3 from, Vec3 direction, float distance) const {
    if (!shape) return {};
    const std::optional<Passage> passage =
        shape->isPolyhedral()
            ? ThroughHull(*static_cast<btPolyhedralConvexShape&>(*shape).getConvexPolyhedron(), from - middle,
                          direction)
            : ThroughSphere(half.x, from - middle, direction);
    // A start 0.03 under the surface still hits, at distance 0; one 0.2 under it doesn't. A shape
    // that lies wholly behind the start has `out` below 0 and is left out.
    if (!passage || passage->in < -sunk || passage->in > distance || passage->out <= smallest) return {};
    const float way = std::max(passage->in, 0.f);
    return RayHit3D{collider, from + direction * way, passage->normal, way};
}

} // namespace Engine
