#include "engine/draw/MeshRenderer.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(MeshRenderer, Renderer)

namespace {

bool IsSame(const Mesh& a, const Mesh& b) {
    auto isSameCorner = [](const Mesh::Corner& one, const Mesh::Corner& other) {
        return one.at == other.at && one.normal == other.normal && one.part == other.part;
    };
    return std::ranges::equal(a.corners, b.corners, isSameCorner) && a.triangles == b.triangles;
}

/// Equal meshes become one, which the graphics chip holds once and can draw many times in a call.
std::shared_ptr<const Mesh> Shared(Mesh mesh) {
    static std::vector<std::weak_ptr<const Mesh>> inUse;
    std::erase_if(inUse, [](const auto& one) { return one.expired(); });
    for (const auto& one : inUse)
        if (auto known = one.lock(); IsSame(*known, mesh)) return known;
    auto made = std::make_shared<const Mesh>(std::move(mesh));
    inUse.push_back(made);
    return made;
}

} // namespace

void MeshRenderer::SetMesh(Mesh to) {
    for (uint32_t corner : to.triangles)
        if (corner >= to.corners.size()) throw std::out_of_range(Text("the mesh has no corner ", corner));
    std::tie(low, high) = to.Extent();
    mesh = Shared(std::move(to));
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
