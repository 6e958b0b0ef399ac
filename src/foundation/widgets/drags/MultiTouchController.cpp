#include "foundation/widgets/drags/MultiTouchController.h"

#include "engine/device/Screen.h"

using Engine::Gesture, Engine::Gestures;

namespace Additions::Utils {

COMPONENT(MultiTouchController, Component, RemoveTarget)

constexpr float growth = 0.017f; // of the scale, for each millimetre by which the fingers part

void MultiTouchController::SetTarget(Ref<Transform> to, float smallest, float largest, float lowest,
                                     float highest) {
    target = std::move(to);
    minScale = smallest;
    maxScale = largest;
    minAngle = lowest;
    maxAngle = highest;
    OnChanged.Raise();
}

void MultiTouchController::OnShown() {
    Gestures::onPinchIn.Add(this, &MultiTouchController::PinchIn);
    Gestures::onPinchOut.Add(this, &MultiTouchController::PinchOut);
    Gestures::onTwist.Add(this, &MultiTouchController::Twist);
}

void MultiTouchController::OnHidden() {
    Gestures::onPinchIn.Remove(this, &MultiTouchController::PinchIn);
    Gestures::onPinchOut.Remove(this, &MultiTouchController::PinchOut);
    Gestures::onTwist.Remove(this, &MultiTouchController::Twist);
}

void MultiTouchController::Grow(const Gesture& gesture, float sign) {
    if (!IsWanted(gesture)) return;
    const float by = sign * growth * gesture.distance / Engine::Screen::pixelsPerMillimetre;
    const Vec3 scale = target->Scale();
    target->SetScale(
        {std::clamp(scale.x + by, minScale, maxScale), std::clamp(scale.y + by, minScale, maxScale), 1});
    OnChanged.Raise();
}

void MultiTouchController::Twist(const Gesture& gesture) {
    if (!IsWanted(gesture)) return;
    const Vec3 angles = target->LocalAngles();
    float angle = std::remainder(angles.z, 360.f) + gesture.angle; // limits lie on either side of 0
    if (minAngle != 0 || maxAngle != 0) angle = std::clamp(angle, minAngle, maxAngle);
    target->SetLocalAngles({angles.x, angles.y, angle});
    OnChanged.Raise();
}

} // namespace Additions::Utils
