#include "game/showroom/HallView.h"

namespace Showroom {

COMPONENT(HallView, Component)

void HallView::OnCreated() {
    camera = Get<Camera>();
    Gestures::onPinchOut.Add(this, [this](const Gesture& pinch) { Zoom(pinch, true); });
    Gestures::onPinchIn.Add(this, [this](const Gesture& pinch) { Zoom(pinch, false); });
    Gestures::onDown.Add(this, &HallView::Pull);
}

void HallView::OnFrame() {
    const float whole = std::max(size.y, size.x / camera->Aspect()) / 2;
    camera->halfHeight = whole / zoom;
    const Vec2 room = (Vec2(whole * camera->Aspect(), whole) - camera->Size() / 2) * (1 - 1e-4f);
    const Vec3 at = transform->Position();
    transform->SetPosition({std::clamp(at.x, -room.x, room.x), std::clamp(at.y, -room.y, room.y), at.z});
}

void HallView::Zoom(const Gesture& pinch, bool isNearer) {
    if (pinch.picked) return; // what lies under the finger wants it
    const float by = 1 + 2 * pinch.distance / camera->PixelHeight(), old = zoom;
    const Vec3 before = camera->ScreenToWorld(pinch.position);
    zoom = std::clamp(isNearer ? zoom * by : zoom / by, 1.f, nearest);
    camera->halfHeight *= old / zoom;
    transform->Move(before - camera->ScreenToWorld(pinch.position));
}

void HallView::Pull(const Gesture& gesture) {
    if (gesture.touchCount < 2 || gesture.picked) {
        isPulled = false;
        return;
    }
    if (!std::exchange(isPulled, true)) pulled = camera->ScreenToWorld(gesture.position);
    transform->Move(Vec3(pulled) - Vec3(Vec2(camera->ScreenToWorld(gesture.position))));
}

} // namespace Showroom
