#pragma once

#include "engine/draw/MeshRenderer.h"

// Meshes that scene files can say. Each is made once, from its fields; later, scale the object.
namespace Engine {

class SphereMesh : public MeshRenderer {
    Mesh Build() const override { return Mesh::Sphere(radius); }
    float radius = 0.5f;
    FIELDS(radius)
};

class BoxMesh : public MeshRenderer {
    Mesh Build() const override { return Mesh::Box(size, rounding); }
    Vec3 size{1, 1, 1};
    float rounding = 0; ///< radius of its edges
    FIELDS(size, rounding)
};

/// What is round about its y axis: a pin, a post, a racket's blade.
class LatheMesh : public MeshRenderer {
public:
    std::vector<Vec3> HullPoints() override;

private:
    Mesh Build() const override;
    std::vector<Vec2> outline; ///< radius and height, from the bottom up
    bool smooth = true;        ///< its corners are rounded off
    FIELDS(outline, smooth)
};

class RibbonMesh : public MeshRenderer {
    Mesh Build() const override { return Mesh::Ribbon(points, width, facing); }
    std::vector<Vec3> points;
    float width = 1;
    Vec3 facing{0, 1, 0};
    FIELDS(points, width, facing)
};

} // namespace Engine
