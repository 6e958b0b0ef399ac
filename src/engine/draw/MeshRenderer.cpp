#include "engine/draw/MeshRenderer.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(MeshRenderer, Renderer)

void MeshRenderer::SetMesh(Mesh to) {
    for (uint32_t corner : to.triangles)
        if (corner >= to.corners.size()) throw std::out_of_range(Text("the mesh has no corner ", corner));
    std::tie(low, high) = to.Extent();
    mesh = std::make_shared<const Mesh>(std::move(to));
}

const Mesh& MeshRenderer::GetMesh() {
    if (!mesh) SetMesh(Build());
    return *mesh;
}

std::vector<Vec3> MeshRenderer::HullPoints() {
    std::vector<Vec3> points;
    for (const Mesh::Corner& corner : GetMesh().corners) points.push_back(corner.at);
    return points;
}

std::array<Vec3, 8> MeshRenderer::BoxCorners(const Matrix& place) const {
    std::array<Vec3, 8> corners;
    for (size_t i = 0; i < corners.size(); ++i)
        corners[i] = place * Vec3(i & 1 ? high.x : low.x, i & 2 ? high.y : low.y, i & 4 ? high.z : low.z);
    return corners;
}

Rect MeshRenderer::Bounds() const {
    const std::array<Vec3, 8> corners = BoxCorners(transform->World());
    Rect bounds = Rect::Between(corners[0], corners[0]);
    for (Vec3 corner : corners) bounds = bounds.With(Rect::Between(corner, corner));
    return bounds;
}

void MeshRenderer::Draw(DrawList& list) {
    if (GetMesh().triangles.empty() || color.a <= 0) return;
    MeshLook look{.mesh = mesh,
                  .place = DrawnPlace(*transform),
                  .color = color,
                  .secondColor = secondColor,
                  .stripeCount = int(std::min(stripes.size(), MeshLook::mostMarks)),
                  .dotCount = int(std::min(dots.size(), MeshLook::mostMarks)),
                  .repeats = repeats,
                  .light = light,
                  .isSolid = IsSolid()};
    std::copy_n(stripes.begin(), look.stripeCount, look.stripes.begin());
    std::copy_n(dots.begin(), look.dotCount, look.dots.begin());
    if (list.Sees(BoxCorners(look.place))) list.AddMesh(std::move(look), sprite.Get());
}

} // namespace Engine
