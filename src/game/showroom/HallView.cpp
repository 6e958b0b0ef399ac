#include "game/showroom/HallView.h"

namespace Showroom {

COMPONENT(HallView, Component)

void HallView::OnCreated() {
    camera = Get<Camera>();
    const auto height = [this] { return camera->PixelHeight(); };
    Gestures::onPinchOut.Add(
        this, [=, this](const Gesture& pinch) { Zoom(1 + 2 * pinch.distance / height(), pinch.position); });
    Gestures::onPinchIn.Add(this, [=, this](const Gesture& pinch) {
        Zoom(1 / (1 + 2 * pinch.distance / height()), pinch.position);
    });
    Gestures::onDown.Add(this, &HallView::Pull);
}

void HallView::OnFrame() {
    const float whole = std::max(size.y, size.x / camera->Aspect()) / 2;
    camera->halfHeight = whole / zoom;
    const Vec2 room = (Vec2(whole * camera->Aspect(), whole) - camera->Size() / 2) * (1 - 1e-4f);
    const Vec3 at = transform->Position();
    transform->SetPosition({std::clamp(at.x, -room.x, room.x), std::clamp(at.y, -room.y, room.y), at.z});
}

void HallView::Zoom(float by, Vec2 about) {
    const Vec3 before = camera->ScreenToWorld(about);
    const float old = zoom;
    zoom = std::clamp(zoom * by, 1.f, nearest);
    camera->halfHeight *= old / zoom;
    transform->Move(before - camera->ScreenToWorld(about));
}

void HallView::Pull(const Gesture& gesture) {
    if (gesture.touchCount < 2 || gesture.IsOverUi()) {
        isPulled = false;
        return;
    }
    if (!std::exchange(isPulled, true)) pulled = camera->ScreenToWorld(gesture.position);
    transform->Move(Vec3(pulled) - Vec3(Vec2(camera->ScreenToWorld(gesture.position))));
}

} // namespace Showroom
