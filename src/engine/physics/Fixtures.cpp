/*
 * Makes the Box2D fixtures of a body match a list of parts. The number of points tells what a part
 * is: one is a circle, two are an edge, more are a polygon. FitFixtures tidies the parts first,
 * then overwrites fixtures in place as long as the types agree in order, and replaces all after
 * that.
 */
#include "engine/physics/Box2D.h"

namespace Engine {

namespace {

constexpr float smallestArea = 1e-6f; // units²; Box2D stops the program at polygons without an area

/// Brings a polygon into the form that Box2D wants. False when nothing is left of it.
bool Tidy(ShapePart& part) {
    // Points that are kept move to the front of the same array.
    int count = 0;
    for (int i = 0; i < part.count; ++i)
        if (count == 0 || !IsNear(part.points[i], part.points[count - 1], smallestChange))
            part.points[count++] = part.points[i];
    while (count > 1 && IsNear(part.points[count - 1], part.points[0], smallestChange)) --count;
    // A polygon that shrinks to two points does not become an edge: `part.count` is still the old
    // number here, and the area below comes out as 0.
    if (part.count <= 2) return part.count == 1 || count == 2;
    float area = 0;
    for (int i = 2; i < count; ++i)
        area += Cross(part.points[i - 1] - part.points[0], part.points[i] - part.points[0]) / 2;
    // Box2D wants counter-clockwise corners, and Write takes its normals from that order.
    if (area < 0) std::reverse(part.points.begin(), part.points.begin() + count); // mirrored
    part.count = count;
    return std::abs(area) > smallestArea;
}

b2Shape::Type TypeOf(const ShapePart& part) {
    return part.count == 1 ? b2Shape::e_circle : part.count == 2 ? b2Shape::e_edge : b2Shape::e_polygon;
}

void Write(b2Shape& shape, const ShapePart& part) {
    if (part.count == 1) {
        static_cast<b2CircleShape&>(shape).m_p = ToB2(part.points[0]);
        shape.m_radius = part.radius;
    } else if (part.count == 2) {
        static_cast<b2EdgeShape&>(shape).SetTwoSided(ToB2(part.points[0]), ToB2(part.points[1]));
    } else {
        auto& polygon = static_cast<b2PolygonShape&>(shape); // its own Set stops the program for thin ones
        polygon.m_count = part.count;
        polygon.m_centroid.SetZero();
        for (int i = 0; i < part.count; ++i) {
            Vec2 edge = (part.points[(i + 1) % part.count] - part.points[i]).Normalized();
            polygon.m_vertices[i] = ToB2(part.points[i]);
            // Points outwards for counter-clockwise corners: a bottom edge along (1, 0) gives (0,
            // -1).
            polygon.m_normals[i] = {edge.y, -edge.x};
            polygon.m_centroid += (1.f / float(part.count)) * polygon.m_vertices[i];
        }
    }
}

template <class F> void WithShape(const ShapePart& part, F&& use) {
    b2CircleShape circle;
    b2EdgeShape edge;
    b2PolygonShape polygon;
    b2Shape& shape = part.count == 1   ? static_cast<b2Shape&>(circle)
                     : part.count == 2 ? static_cast<b2Shape&>(edge)
                                       : polygon;
    Write(shape, part);
    use(shape);
}

} // namespace

void FitFixtures(b2Body& body, std::vector<b2Fixture*>& fixtures, std::vector<ShapePart>& parts,
                 b2FixtureDef like) {
    std::erase_if(parts, [](ShapePart& part) { return !Tidy(part); });
    size_t same = 0;
    // With fixtures circle, polygon, polygon and parts circle, edge, polygon, the first is kept;
    // the other two are destroyed and made anew, although the last would fit.
    while (same < std::min(parts.size(), fixtures.size()) &&
           fixtures[same]->GetType() == TypeOf(parts[same])) {
        Write(*fixtures[same]->GetShape(), parts[same]);
        if (fixtures[same]->IsSensor() != like.isSensor) fixtures[same]->SetSensor(like.isSensor);
        ++same;
    }
    for (; fixtures.size() > same; fixtures.pop_back()) body.DestroyFixture(fixtures.back());
    for (size_t i = same; i < parts.size(); ++i)
        WithShape(parts[i], [&](const b2Shape& shape) {
            // CreateFixture clones the shape, so it may live on the stack.
            like.shape = &shape;
            fixtures.push_back(body.CreateFixture(&like));
        });
    if (same > 0) body.SetTransform(body.GetPosition(), body.GetAngle()); // measures the changed ones anew
}

} // namespace Engine
