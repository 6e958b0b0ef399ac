#include "engine/draw/MeshShapes.h"

namespace Engine {

COMPONENT(SphereMesh, MeshRenderer)
COMPONENT(BoxMesh, MeshRenderer)
COMPONENT(LatheMesh, MeshRenderer)
COMPONENT(RibbonMesh, MeshRenderer)

constexpr int roundings = 2;  // each doubles the outline's points
constexpr int hullSides = 10; // few, so that what has fallen over soon stops rolling

namespace {

std::vector<Vec2> WithCornersCut(const std::vector<Vec2>& line) {
    std::vector<Vec2> cut{line.front()};
    for (size_t i = 1; i + 1 < line.size(); ++i) {
        cut.push_back(Mix(line[i], line[i - 1], 0.25f));
        cut.push_back(Mix(line[i], line[i + 1], 0.25f));
    }
    cut.push_back(line.back());
    return cut;
}

} // namespace

Mesh LatheMesh::Build() const {
    std::vector<Vec2> line = outline;
    if (smooth && !line.empty())
        for (int i = 0; i < roundings; ++i) line = WithCornersCut(line);
    return Mesh::Lathe(line);
}

std::vector<Vec3> LatheMesh::HullPoints() {
    std::vector<Vec3> points;
    for (const Mesh::Corner& corner : Mesh::Lathe(outline, hullSides).corners) points.push_back(corner.at);
    return points;
}

} // namespace Engine
