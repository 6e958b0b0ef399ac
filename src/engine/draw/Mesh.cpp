/*
 * Builds surfaces as grids of corners and works out their normals and extent. Each shape appends
 * its corners row by row and then has `JoinGrid` tie them into triangles; a sphere is a lathed
 * half circle. Corners at the same spot are repeated where the normal or the picture must differ:
 * at the edges of a box, at sharp bends of an outline and at the seam of a turned shape.
 */
#include "engine/draw/Mesh.h"

namespace Engine {

constexpr int sphereRings = 20, sphereSides = 36;
constexpr int edgeSteps = 3;        // of each half of a box's round edge
constexpr float sharpCorner = 0.5f; // cosine; an outline that bends more keeps an edge there

namespace {

/// Joins the last corners, which stand in rows from the bottom up, each from left to right.
void JoinGrid(Mesh& mesh, size_t rows, size_t columns) {
    // Counts back from the end, so a grid must be joined before other corners are added.
    const size_t first = mesh.corners.size() - rows * columns;
    for (size_t row = 0; row + 1 < rows; ++row)
        for (size_t column = 0; column + 1 < columns; ++column) {
            // With 3 columns and `first` 0, the first cell gives 0, 3, 4 and 0, 4, 1: up, then
            // right, which is clockwise.
            const auto low = uint32_t(first + row * columns + column), high = uint32_t(low + columns);
            mesh.triangles.insert(mesh.triangles.end(), {low, high, high + 1, low, high + 1, low + 1});
        }
}

/// Where a side of a box is cut across: closely at both ends, where it bends.
std::vector<float> Cuts(float half, float rounding) {
    std::vector<float> cuts;
    // For half 1 and rounding 0.3 the cuts are -1, -0.9, -0.8, -0.7, 0.7, 0.8, 0.9 and 1; without
    // rounding only -1 and 1, as equal cuts would add empty strips.
    const int steps = rounding > 0 ? edgeSteps : 0;
    for (int i = 0; i <= steps; ++i) cuts.push_back(-half + rounding * float(i) / edgeSteps);
    for (int i = steps; i >= 0; --i) cuts.push_back(half - rounding * float(i) / edgeSteps);
    return cuts;
}

} // namespace

void Mesh::FindNormals() {
    for (Corner& corner : corners) corner.normal = {};
    for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
        Corner &a = corners.at(triangles[i]), &b = corners.at(triangles[i + 1]),
               &c = corners.at(triangles[i + 2]);
        // Sides of length 1 keep a large triangle from outweighing a small one of the same shape.
        const Vec3 normal = Cross((b.at - a.at).Normalized(), (c.at - a.at).Normalized());
        for (Corner* corner : {&a, &b, &c}) corner->normal += normal;
    }
    for (Corner& corner : corners) corner.normal = corner.normal.Normalized();
}

std::pair<Vec3, Vec3> Mesh::Extent() const {
    if (corners.empty()) return {};
    // Starting from a corner, not from 0, keeps the origin out of a box that lies elsewhere.
    Vec3 low = corners[0].at, high = low;
    for (const Corner& corner : corners) {
        const Vec3 at = corner.at;
        low = {std::min(low.x, at.x), std::min(low.y, at.y), std::min(low.z, at.z)};
        high = {std::max(high.x, at.x), std::max(high.y, at.y), std::max(high.z, at.z)};
    }
    return {low, high};
}

Mesh Mesh::Sphere(float radius) {
    std::vector<Vec2> outline;
    for (int ring = 0; ring <= sphereRings; ++ring)
        outline.push_back(Rotated({0, -radius}, 180.f * float(ring) / sphereRings));
    Mesh mesh = Lathe(outline, sphereSides);
    // About the origin, a corner's own direction is the exact normal; the lathe's would be
    // slightly tilted at the poles.
    for (Corner& corner : mesh.corners) corner.normal = corner.at.Normalized();
    return mesh;
}

Mesh Mesh::Box(Vec3 size, float rounding) {
    struct Side {
        Vec3 out, up;
    };
    constexpr Side sides[] = {{{0, 0, -1}, {0, 1, 0}}, {{0, 0, 1}, {0, 1, 0}}, {{-1, 0, 0}, {0, 1, 0}},
                              {{1, 0, 0}, {0, 1, 0}},  {{0, 1, 0}, {0, 0, 1}}, {{0, -1, 0}, {0, 0, 1}}};
    const Vec3 half = Vec3(std::abs(size.x), std::abs(size.y), std::abs(size.z)) / 2;
    // More than the smallest half would turn the core inside out. At exactly that, a cube becomes
    // a sphere.
    rounding = std::clamp(rounding, 0.f, std::min({half.x, half.y, half.z}));
    const Vec3 core = half - Vec3(rounding, rounding, rounding);
    auto halfAlong = [&](Vec3 axis) { return std::abs(Dot(half, axis)); };
    Mesh mesh;
    for (const auto& [out, up] : sides) {
        const Vec3 right = Cross(out, up);
        const std::vector<float> xs = Cuts(halfAlong(right), rounding), ys = Cuts(halfAlong(up), rounding);
        for (float y : ys)
            for (float x : xs) {
                // The point on the sharp box is pulled back to the core, then pushed out by the
                // radius. With half 1 and rounding 0.3, the point 1, 1, 0.7 has its inner point at
                // 0.7, 0.7, 0.7 and ends near 0.91, 0.91, 0.7.
                const Vec3 flat = out * halfAlong(out) + right * x + up * y;
                const Vec3 inner{std::clamp(flat.x, -core.x, core.x), std::clamp(flat.y, -core.y, core.y),
                                 std::clamp(flat.z, -core.z, core.z)};
                // Without rounding both points are the same and give no direction.
                const Vec3 normal = rounding > 0 ? (flat - inner).Normalized() : out;
                const Vec2 part{InverseLerp(xs.front(), xs.back(), x), InverseLerp(ys.front(), ys.back(), y)};
                mesh.corners.push_back({inner + normal * rounding, normal, part});
            }
        JoinGrid(mesh, ys.size(), xs.size());
    }
    return mesh;
}

Mesh Mesh::Lathe(std::span<const Vec2> outline, int sides) {
    Mesh mesh;
    if (outline.size() < 2 || sides < 3) return mesh;
    size_t rings = 0;
    auto addRing = [&](size_t i, Vec2 along) {
        // One corner more than there are sides: the last repeats the first with part 1, or the
        // final strip would run back through the whole picture.
        for (int side = 0; side <= sides; ++side) {
            const float part = float(side) / float(sides); // the picture's seam is at the back
            // `out` also turns the outline's direction into a normal: a wall going straight up, 0,
            // 1, faces outwards, and a floor running outwards, 1, 0, faces down.
            const Vec3 out{-std::sin(part * 2 * pi), 0, std::cos(part * 2 * pi)};
            mesh.corners.push_back({out * outline[i].x + Vec3(0, outline[i].y),
                                    out * along.y + Vec3(0, -along.x),
                                    {part, float(i) / float(outline.size() - 1)}});
        }
        ++rings;
    };
    for (size_t i = 0; i < outline.size(); ++i) {
        const Vec2 before = i > 0 ? (outline[i] - outline[i - 1]).Normalized() : Vec2();
        const Vec2 after = i + 1 < outline.size() ? (outline[i + 1] - outline[i]).Normalized() : Vec2();
        // A bend of more than 60 degrees gets two rings at the same place, each with the normal of
        // its own side, so light breaks there. Ends and repeated points lack one direction and get
        // a single ring.
        if (before != Vec2() && after != Vec2() && Dot(before, after) < sharpCorner) {
            addRing(i, before);
            addRing(i, after);
        } else {
            addRing(i, (before + after).Normalized());
        }
    }
    // `rings` may exceed the outline's points because of the doubled ones.
    JoinGrid(mesh, rings, size_t(sides) + 1);
    return mesh;
}

Mesh Mesh::Ribbon(std::span<const Vec3> points, float width, Vec3 facing) {
    Mesh mesh;
    if (points.size() < 2) return mesh;
    const size_t last = points.size() - 1;
    // One whole edge comes before the other, since `JoinGrid` expects rows.
    for (float edge : {0.f, 1.f})
        for (size_t i = 0; i <= last; ++i) {
            // Inner points take the way from the neighbour before to the one after, which evens
            // out bends; the ends have one neighbour only.
            const Vec3 along = points[std::min(i + 1, last)] - points[i > 0 ? i - 1 : 0];
            // `facing` must not run along the band, or nothing lies across it. If it is merely
            // tilted, the second product makes the normal square to the way.
            const Vec3 across = Cross(along, facing).Normalized();
            mesh.corners.push_back({points[i] + across * (width * (edge - 0.5f)),
                                    Cross(across, along).Normalized(),
                                    {float(i) / float(last), edge}});
        }
    JoinGrid(mesh, 2, points.size());
    return mesh;
}

} // namespace Engine
