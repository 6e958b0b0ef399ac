#include "foundation/spare/cameras/CameraController.h"

#include "engine/tween/LookTween.h"

using Engine::Ease, Engine::LookTween, Engine::Tween;

namespace Additions::CameraUtils {

COMPONENT(CameraController, Component)

void CameraController::OnCreated() {
    if (!cam) cam = Engine::Camera::Main();
}

CameraController& CameraController::MoveToPath(const std::vector<Ref<Transform>>& targets, float orthoSize,
                                               float seconds, Ease functionOfMove) {
    Engine::Path path{.bend = Engine::Path::Bend::Straight, .local = true};
    for (const Ref<Transform>& target : targets) path.points.push_back(target->LocalPosition());
    LookTween::Zoom(cam, orthoSize, seconds).Ease(functionOfMove);
    Tween::Follow(cam->transform, path, seconds).Ease(functionOfMove).Then(this, &CameraController::Complete);
    return *this;
}

CameraController& CameraController::MoveTo(Vec2 position, float orthoSize) {
    LookTween::Zoom(cam, orthoSize, defaultSpeed).Ease(Ease::Linear);
    Tween::Move(cam->transform, {position, cam->transform->Position().z}, defaultSpeed)
        .Ease(Ease::Linear)
        .Then(this, &CameraController::Complete); // the later tween takes its last step last
    return *this;
}

CameraController& CameraController::SetOrthoSize(float size, Ease functionOfMove) {
    LookTween::Zoom(cam, size, defaultSpeed).Ease(functionOfMove).Then(this, &CameraController::Complete);
    return *this;
}

void CameraController::SetPosition(Vec3 position, float orthoSize) {
    cam->transform->SetPosition(position);
    cam->halfHeight = orthoSize;
}

CameraController& CameraController::OnMoveComplete(Callback<> callback) {
    onComplete.Add(std::move(callback));
    return *this;
}

void CameraController::Complete() {
    const Event<> told = std::exchange(onComplete, {});
    told.Raise();
}

} // namespace Additions::CameraUtils
