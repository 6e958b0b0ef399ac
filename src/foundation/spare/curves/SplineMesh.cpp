#include "foundation/spare/curves/SplineMesh.h"

COMPONENT(SplineMesh, Component, Build)

using Engine::Mesh;

void SplineMesh::Build() { Get<Engine::MeshRenderer>()->SetMesh(GenerateMesh()); }

void SplineMesh::OnFrame() {
    if (isRealTime) Build();
}

Mesh SplineMesh::GenerateMesh() const {
    const int quads = path->CurveCount() * divisionsPerCurve;
    if (quads < 1)
        throw std::out_of_range(Text("no ribbon can be made of ", path->CurveCount(), " sections with ",
                                     divisionsPerCurve, " divisions each"));
    struct Row {
        Vec3 top, bottom;
    };
    const auto rowAt = [&](int row) {
        const float t = float(row) / float(quads);
        const Vec3 middle = path->GetPointInCurve(t);
        const Vec3 side = path->PerpendicularOfPoint(t).Normalized() * lineWidth;
        return Row{middle - side, middle + side};
    };

    Mesh mesh;
    const auto add = [&](Vec3 at, Vec2 part) {
        mesh.triangles.push_back(uint32_t(mesh.corners.size()));
        mesh.corners.push_back({at, {}, part});
    };
    const float partOfQuad = 1 / uvTiling;
    for (int quad = 0; quad < quads; ++quad) {
        const Row left = rowAt(quad), right = rowAt(quad + 1);
        const float from = std::fmod(partOfQuad * float(quad), 1.f), to = from + partOfQuad;
        add(left.top, {from, 1});
        add(right.top, {to, 1});
        add(right.bottom, {to, 0});
        add(right.bottom, {to, 0});
        add(left.bottom, {from, 0});
        add(left.top, {from, 1});
    }
    mesh.FindNormals();
    return mesh;
}
