#include "foundation/spare/cameras/CustomProjection.h"

#include "engine/input/Fingers.h"

using namespace Engine;

COMPONENT(CustomProjection, Component)

constexpr float keptDepth = 0.001f; // enough to tell what is nearer

void CustomProjection::OnShown() {
    World::onLayout.Add(this, &CustomProjection::Slant); // after all that may move the camera
}

void CustomProjection::OnHidden() {
    World::onLayout.Remove(this, &CustomProjection::Slant);
    if (cam) cam->ownView.reset();
}

void CustomProjection::Slant() {
    cam->ownView.reset();
    Matrix view = cam->ViewMatrix();
    view.forward = view.forward * keptDepth - Vec3(up.x, up.y, -up.z);
    cam->ownView = view;
}

void CustomProjection::OnFrame() {
    if (!FirstFinger::IsReleased()) return;
    const Vec2 at = ScreenToWorldPoint(FirstFinger::Position());
    Log::Message(Text("(", at.x, ", ", at.y, ")"));
}

Matrix4 CustomProjection::ScreenToWorldMatrix(const Camera& camera) {
    const Matrix4 fromPixels =
        Matrix4::Flat(camera.ViewportToScreen({0, 0, -1}), camera.ViewportToScreen({1, 1, 1}));
    Matrix4 sight = camera.Projection() * camera.ViewMatrix();
    sight.columns[2] = {0, 0, 1, 0};
    return sight.Inverse() * fromPixels;
}
