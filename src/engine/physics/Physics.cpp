/*
 * Answers which colliders lie at a place or on a way, and keeps gravity. Every search goes through
 * EachIn, which brings the Box2D world up to date and picks fixtures roughly by a box. The exact
 * test follows for each fixture: by distance for areas and moving circles, by Box2D's ray cast for
 * lines. A collider may have several fixtures, so results are merged by collider and then sorted,
 * with ties broken by age. CastRay and CastCircle share one scratch list.
 */
#include "engine/physics/Physics.h"

#include "engine/draw/DrawOrder.h"
#include "engine/physics/Box2D.h"

#include <box2d/b2_distance.h>

namespace Engine {

namespace {

constexpr float touching = 1e-4f;  // what is this close has been hit; an exact 0 is not to be had
constexpr int mostApproaches = 40; // of a circle to a shape; grazing takes the most

float gravity = -9.81f;

bool IsFinite(Vec2 v) { return std::isfinite(v.x) && std::isfinite(v.y); }

/// Calls `visit` for each fixture whose surroundings reach into the box.
template <class F> void EachIn(Vec2 a, Vec2 b, float margin, LayerMask mask, F&& visit) {
    // Input that is not finite finds nothing, so a very long ray needs a large number as its
    // distance, not infinity.
    if (!IsFinite(a) || !IsFinite(b) || !std::isfinite(margin)) return;
    struct Query : b2QueryCallback {
        F& visit;
        LayerMask mask;
        Query(F& visit, LayerMask mask) : visit(visit), mask(mask) {}
        bool ReportFixture(b2Fixture* fixture) override {
            const Presence& presence = PresenceOf(*fixture);
            if (mask.Has(presence.layer)) visit(*fixture, *presence.collider);
            return true;
        }
    } query(visit, mask);
    Simulation::Sync();
    b2AABB box{{std::min(a.x, b.x) - margin, std::min(a.y, b.y) - margin},
               {std::max(a.x, b.x) + margin, std::max(a.y, b.y) + margin}};
    Simulation::World().QueryAABB(&query, box);
}

/// A lasting order for what has no other.
bool IsOlder(const Ref<Collider>& a, const Ref<Collider>& b) {
    return Simulation::NumberOf(*a) < Simulation::NumberOf(*b);
}

/// Points with a radius around them, held against a fixture.
class Probe {
public:
    Probe(std::initializer_list<Vec2> corners, float radius) : radius(radius) {
        for (Vec2 corner : corners) points[size_t(count++)] = ToB2(corner);
    }

    /// Below 0 where they overlap. `away` leads from the fixture to the probe, while they are apart.
    float Gap(const b2Fixture& fixture, Vec2 shift = {}, Vec2* away = nullptr,
              Vec2* nearest = nullptr) const {
        const b2Shape& shape = *fixture.GetShape();
        b2DistanceInput input;
        input.proxyA.Set(&shape, 0);
        input.proxyB.Set(points.data(), count, 0);
        input.transformA = fixture.GetBody()->GetTransform();
        input.transformB = b2Transform(ToB2(shift), b2Rot(0));
        // Box2D's own radii would include the skin of polygons, so it measures between the bare
        // shapes, and the real radii come off below.
        input.useRadii = false;
        b2SimplexCache cache{};
        b2DistanceOutput output;
        b2Distance(&output, &cache, &input);
        float own =
            shape.GetType() == b2Shape::e_circle ? shape.m_radius : 0; // a polygon's is only Box2D's skin
        Vec2 between = FromB2(output.pointB - output.pointA);
        if (away) *away = between.Normalized();
        if (nearest) *nearest = FromB2(output.pointA) + between.Normalized() * own;
        // A circle of radius 1 at the origin and a probe of radius 0.5 at (3, 0) give 3 - 1 - 0.5
        // = 1.5. A probe without a radius inside a polygon gets 0, not less, which `touching` lets
        // through.
        return output.distance - own - radius;
    }

    std::vector<Ref<Collider>> Found(LayerMask mask) const {
        std::vector<Ref<Collider>> found;
        b2Vec2 low = points[0], high = points[0];
        for (int i = 1; i < count; ++i)
            low = b2Min(low, points[size_t(i)]), high = b2Max(high, points[size_t(i)]);
        EachIn(FromB2(low), FromB2(high), radius, mask, [&](b2Fixture& fixture, Collider& collider) {
            if (Gap(fixture) <= touching && std::find(found.begin(), found.end(), &collider) == found.end())
                found.push_back(&collider);
        });
        std::sort(found.begin(), found.end(), IsOlder);
        return found;
    }

private:
    std::array<b2Vec2, 4> points;
    int count = 0;
    float radius;
};

/// How far the circle goes until it hits; more than `distance` when it does not.
float Approach(const Probe& circle, const b2Fixture& fixture, Vec2 direction, float distance, Vec2& point,
               Vec2& normal) {
    // Each round moves on by the gap divided by the speed of closing in. The shapes are convex, so
    // this does not jump past one. With a gap of 2 above a wide flat floor and the direction (0.6,
    // -0.8), the speed is 0.8 and the first move 2.5, which already lands.
    float gone = 0;
    normal = -direction;
    for (int i = 0; i < mostApproaches && gone <= distance; ++i) {
        Vec2 away;
        float gap = circle.Gap(fixture, direction * gone, &away, &point);
        if (away != Vec2() && gone > 0) normal = away;
        if (gap <= touching) return gone;
        float speed = -Dot(away, direction);
        // Whoever moves along a convex shape or away from it will not meet it any more.
        if (speed <= 0) break;
        normal = away;
        gone += gap / speed;
    }
    return distance + 1;
}

std::vector<RayHit>& Scratch() {
    // Keeps its memory between casts. Each call clears it, so a result has to be moved out before
    // the next cast.
    static std::vector<RayHit> hits;
    hits.clear();
    return hits;
}

/// Keeps the nearest hit of each collider.
void Note(std::vector<RayHit>& hits, Collider& collider, Vec2 point, Vec2 normal, float distance) {
    auto there =
        std::find_if(hits.begin(), hits.end(), [&](const RayHit& hit) { return hit.collider == &collider; });
    if (there == hits.end())
        hits.push_back({&collider, point, normal, distance});
    else if (distance < there->distance)
        *there = {&collider, point, normal, distance};
}

void Sort(std::vector<RayHit>& hits) {
    std::sort(hits.begin(), hits.end(), [](const RayHit& a, const RayHit& b) {
        if (a.distance != b.distance) return a.distance < b.distance;
        return IsOlder(a.collider, b.collider);
    });
}

void FindOnRay(std::vector<RayHit>& hits, Vec2 from, Vec2 direction, float distance, LayerMask mask) {
    b2RayCastInput ray{ToB2(from), ToB2(from + direction * distance), 1};
    // The start is tested first, because Box2D's ray cast reports no hit from inside a shape. The
    // fraction counts along the whole way: 0.3 of a distance of 10 is 3 units.
    EachIn(from, from + direction * distance, 0, mask, [&](b2Fixture& fixture, Collider& collider) {
        b2RayCastOutput output;
        if (fixture.TestPoint(ray.p1))
            Note(hits, collider, from, -direction, 0);
        else if (distance > 0 && direction != Vec2() && fixture.RayCast(&output, ray, 0))
            Note(hits, collider, from + direction * (distance * output.fraction), FromB2(output.normal),
                 distance * output.fraction);
    });
    Sort(hits);
}

int Fill(std::span<RayHit> to, std::vector<RayHit>& found) {
    // With room for 2 and 5 found, 2 are written and 2 is returned. They are the nearest only
    // because the callers sort first.
    size_t count = std::min(to.size(), found.size());
    std::move(found.begin(), found.begin() + long(count), to.begin());
    return int(count);
}

} // namespace

float Physics::Gravity() { return gravity; }
void Physics::SetGravity(float to) { gravity = to; }

bool Physics::DoLayersMeet(int a, int b) { return Pairs::DoLayersMeet(a, b); }
void Physics::SetLayersMeet(int a, int b, bool on) { Pairs::SetLayersMeet(a, b, on); }

std::vector<Ref<Collider>> Physics::At(Vec2 point, LayerMask mask) {
    std::vector<std::pair<int, Ref<Collider>>> placed;
    for (Ref<Collider>& collider : Probe({point}, 0).Found(mask))
        placed.emplace_back(DrawOrder::PlaceOf(*collider->object), collider);
    std::sort(placed.begin(), placed.end(), [](const auto& a, const auto& b) {
        if (a.first != b.first) return a.first > b.first;
        // With the arguments swapped, the younger collider comes first among equal places.
        return IsOlder(b.second, a.second);
    });
    std::vector<Ref<Collider>> found;
    for (auto& [place, collider] : placed) found.push_back(std::move(collider));
    return found;
}

std::vector<Ref<Collider>> Physics::InCircle(Vec2 center, float radius, LayerMask mask) {
    return Probe({center}, radius).Found(mask);
}

std::vector<Ref<Collider>> Physics::InBox(Vec2 center, Vec2 size, float turn, LayerMask mask) {
    // Halved here, so that `right` and `up` reach from the center to the sides: size (4, 2)
    // without a turn gives (2, 0) and (0, 1).
    float c = std::cos(Radians(turn)) / 2, s = std::sin(Radians(turn)) / 2;
    Vec2 right = Vec2{c, s} * size.x, up = Vec2{-s, c} * size.y;
    return Probe({center - right - up, center + right - up, center + right + up, center - right + up}, 0)
        .Found(mask);
}

std::vector<Ref<Collider>> Physics::InCapsule(Vec2 center, Vec2 size, float turn, LayerMask mask) {
    // The two points lie on the longer axis, a radius short of each end: size (4, 2) gives radius
    // 1 and points 1 from the center, so the ends reach 2. A tall size turns the axis by 90
    // degrees. Equal sides put both points in the center, which makes a circle.
    float angle = Radians(size.x > size.y ? turn : turn + 90), radius = std::min(size.x, size.y) / 2;
    Vec2 half = Vec2{std::cos(angle), std::sin(angle)} * (std::max(size.x, size.y) / 2 - radius);
    return Probe({center - half, center + half}, radius).Found(mask);
}

int Physics::CastRay(Vec2 from, Vec2 direction, float distance, std::span<RayHit> hits, LayerMask mask) {
    std::vector<RayHit>& found = Scratch();
    FindOnRay(found, from, direction.Normalized(), distance, mask);
    return Fill(hits, found);
}

std::vector<RayHit> Physics::CastLine(Vec2 from, Vec2 to, LayerMask mask) {
    std::vector<RayHit> found;
    // When both ends are equal the distance is 0, and colliders around that point are still found.
    FindOnRay(found, from, (to - from).Normalized(), Distance(from, to), mask);
    return found;
}

int Physics::CastCircle(Vec2 from, float radius, Vec2 direction, float distance, std::span<RayHit> hits,
                        LayerMask mask) {
    std::vector<RayHit>& found = Scratch();
    // Written this way round, the test catches NaN too.
    if (!(radius > 0)) radius = smallestRadius;
    direction = direction.Normalized();
    Probe circle({from}, radius);
    EachIn(from, from + direction * distance, radius, mask, [&](b2Fixture& fixture, Collider& collider) {
        Vec2 point, normal;
        float gone = Approach(circle, fixture, direction, distance, point, normal);
        // A circle that touches from the start reports `from` and 0, as a ray that starts inside
        // does.
        if (gone <= distance) Note(found, collider, gone > 0 ? point : from, normal, gone);
    });
    Sort(found);
    return Fill(hits, found);
}

} // namespace Engine
