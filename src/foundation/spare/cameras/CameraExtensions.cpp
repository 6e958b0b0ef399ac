#include "foundation/spare/cameras/CameraExtensions.h"

#include "foundation/world/FingerInWorld.h"

namespace Game::Scripts::Extensions {

using Engine::Camera, Engine::Matrix4, Engine::RayHit;

static Vec2 OnScreen(Vec2 part) { return {std::clamp(part.x, 0.f, 1.f), std::clamp(part.y, 0.f, 1.f)}; }

bool CameraExtensions::IsVector2InCameraView(const Camera& camera, Vec2 point) {
    const Vec2 part = camera.WorldToViewport(point);
    return part == OnScreen(part);
}

std::vector<RayHit> CameraExtensions::GetRaycastHits2DMousePosition(const Camera& camera) {
    const Vec2 point = FingerInWorld(camera);
    std::vector<RayHit> hits;
    for (const auto& collider : Engine::Physics::At(point))
        hits.push_back({.collider = collider, .point = point});
    return hits;
}

void CameraExtensions::SetScissorRect(Camera& camera, Rect part) {
    const Vec2 low = OnScreen(part.Min()), high = OnScreen(part.Max());
    camera.viewport = {0, 0, 1, 1};
    camera.ownProjection.reset();
    if (low.x >= high.x || low.y >= high.y) { // nothing is left of it
        camera.viewport = {};
        return;
    }
    // Of the whole picture, which reaches from -1 to 1, that part is stretched to fill the smaller viewport.
    const Vec2 one{1, 1};
    camera.ownProjection = Matrix4::Flat({low * 2 - one, -1}, {high * 2 - one, 1}) * camera.Projection();
    camera.viewport = Rect::Between(low, high);
}

} // namespace Game::Scripts::Extensions
