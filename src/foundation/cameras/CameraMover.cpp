#include "foundation/cameras/CameraMover.h"

#include "engine/tween/LookTween.h"

COMPONENT(CameraMover, Component, GoToPosition, ResetToStart)

constexpr float goTime = 1.2f, returnTime = 0.2f; // s

void CameraMover::OnCreated() {
    defaultPosition = cam->transform->Position();
    defaultSize = cam->halfHeight;
}

void CameraMover::GoToPosition(ItemType type) {
    for (const CameraTypeSettings& place : dataSettings) {
        if (place.type != type) continue;
        Start(moving, Move(place.position->Position(), place.size));
    }
}

Steps CameraMover::Move(Vec3 position, float size) {
    co_await NextFrame();
    ResetCameraPosition(position, size, goTime);
}

void CameraMover::ResetToStart() {
    Stop(moving);
    ResetCameraPosition(defaultPosition, defaultSize, returnTime);
}

void CameraMover::ResetCameraPosition(Vec3 position, float size, float time) {
    gliding.Kill(); // a long way there would win over a short way back
    zooming.Kill();
    gliding = Engine::Tween::Move(cam->transform, position, time);
    zooming = Engine::LookTween::Zoom(cam, size, time);
}
