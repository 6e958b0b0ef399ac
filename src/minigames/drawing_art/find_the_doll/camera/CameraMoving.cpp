#include "minigames/drawing_art/find_the_doll/camera/CameraMoving.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"
#include "foundation/world/FingerInWorld.h"

namespace ArtClub::FindTheDoll {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(CameraMoving, Component)

constexpr float restDistance = 0.1f; // units from its goal at which a glide ends

Vec3 Approach(Vec3 from, Vec3 to, float speed) {
    return from + (to - from) * std::min(Time::Delta() * speed, 1.f);
}

void CameraMoving::MoveTo(float x, float y) {
    targetPosition = {x, y, 0};
    TutorialMove = true;
}

void CameraMoving::OnFrame() {
    if (!FirstFinger::IsHeld()) startMove = false;
    if (!canDrag || TutorialMove) return;
    if (FirstFinger::IsPressed()) {
        isGliding = false;
        hitPosition = FirstFinger::Position();
        startMove = true;
    }
    if (!FirstFinger::HasMoved()) {
        cameraPosition = InRange(transform->Position()); // it may still be on its way back from a photo
    } else if (startMove) {
        Engine::Tween::KillAll(transform);
        const auto camera = Get<Engine::Camera>();
        const Vec3 dragged = FingerInWorld(*camera) - Vec2(camera->ScreenToWorld(hitPosition));
        targetPosition = cameraPosition - dragged;
        isGliding = true;
    }
}

void CameraMoving::OnLateFrame() {
    if (!(canDrag && isGliding) && !TutorialMove) return;
    const Vec3 goal = InRange(targetPosition);
    transform->SetPosition(Approach(transform->Position(), goal, speed));
    if (std::abs(transform->Position().x - goal.x) < restDistance) isGliding = false;
}

} // namespace ArtClub::FindTheDoll
