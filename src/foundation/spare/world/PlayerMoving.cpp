#include "foundation/spare/world/PlayerMoving.h"

#include "engine/input/Fingers.h"

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(PlayerMoving, Component)

constexpr float mostLag = 0.95f; // of the way, that is left after a frame

static float Within(float value, Vec2 bounds) { return std::max(bounds.x, std::min(value, bounds.y)); }

void PlayerMoving::OnFrame() {
    if (FirstFinger::IsPressed()) Grab(); // first, or it would leap to a finger whose offset is not known yet
    if (isHeld) FirstFinger::IsHeld() ? Follow() : LetGo();
}

void PlayerMoving::Grab() {
    isHeld = true;
    lastPosition = expectedPosition = transform->Position();
    depth = camera->WorldToScreen(lastPosition).z;
    offset = lastPosition - FingerInWorld();
    offset.z -= lastPosition.y; // the finger's height is added to z
}

void PlayerMoving::Follow() {
    const Vec3 finger = FingerInWorld() + offset, from = transform->Position();
    expectedPosition = {Within(finger.x, xBounds), from.y, Within(finger.z + finger.y, zBounds)};
    const Vec3 to = Engine::Mix(from, expectedPosition, std::clamp(1 - mostLag * smoothing, 0.f, 1.f));
    transform->SetPosition(to);
    transform->SetAngles({0, 0, Within(to.x, xBounds) * rotation});
    direction = (to - lastPosition).Normalized();
    SetOpacity(touchAlfa);
}

void PlayerMoving::LetGo() {
    isHeld = false;
    SetOpacity(1);
    transform->SetPosition(expectedPosition);
}

Vec3 PlayerMoving::FingerInWorld() const { return camera->ScreenToWorld({FirstFinger::Position(), depth}); }

void PlayerMoving::SetOpacity(float alpha) {
    if (material) material->color = {1, 1, 1, alpha};
}
