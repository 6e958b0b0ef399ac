#pragma once

#include "engine/Engine.h"

#include <span>

namespace Engine {

/// A surface of triangles. Once a `MeshRenderer` has it, it stays as it is: make a new one for a change.
struct Mesh {
    struct Corner {
        Vec3 at;
        Vec3 normal; ///< away from the surface
        Vec2 part;   ///< of the picture, from 0,0 at its lower left to 1,1; beyond that it repeats
    };
    std::vector<Corner> corners;
    /// Three corners each, clockwise as seen from outside. Both sides are drawn.
    std::vector<uint32_t> triangles;

    /// Gives each corner the mean direction of its triangles.
    void FindNormals();
    /// The lowest and the highest corner of the box around it.
    std::pair<Vec3, Vec3> Extent() const;

    static Mesh Sphere(float radius);
    /// About the origin. `rounding` is the radius of its edges. Each side shows the whole picture.
    static Mesh Box(Vec3 size, float rounding = 0);
    /// An outline, as radius and height from the bottom up, turned about y.
    static Mesh Lathe(std::span<const Vec2> outline, int sides = 28);
    /// A band through the points that looks towards `facing`. The picture runs along it.
    static Mesh Ribbon(std::span<const Vec3> points, float width, Vec3 facing = {0, 1, 0});
};

/// A mesh as one renderer shows it in one frame.
struct MeshLook {
    struct Dot {
        Vec3 at;
        float radius = 0.1f;
        FIELDS(at, radius)
    };
    static constexpr size_t mostMarks = 4; ///< stripes, and dots

    std::shared_ptr<const Mesh> mesh;
    Matrix place;
    Color color, secondColor;
    std::array<Vec2, mostMarks> stripes{};
    std::array<Dot, mostMarks> dots{};
    int stripeCount = 0, dotCount = 0;
    Vec2 repeats{1, 1};
    float light = 1;
    bool isSolid = true;
    // The picture; the draw list fills these.
    int layer = -1; ///< of the texture array; -1: it has none
    Rect visible;   ///< the part of the sprite that has pixels
    Rect stored;    ///< where that stands in the layer, from its lower left corner
};

} // namespace Engine
