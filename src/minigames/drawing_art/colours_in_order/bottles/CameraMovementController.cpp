#include "minigames/drawing_art/colours_in_order/bottles/CameraMovementController.h"

#include "framework/screen/SmartAspectRatio.h"

namespace ColorsInOrder {

using Engine::Tween;

COMPONENT(CameraMovementController, Component)

constexpr float floorDelay = 0.2f; // s before it leaves for a floor
constexpr auto unhurried = Engine::Ease::InOutQuart;

void CameraMovementController::OnCreated() {
    gameStateController->gameStarted.Add(this, [this] { SetOnGamePos(0); });
    gameStateController->bottlesOrdered.Add(this, &CameraMovementController::SetOnGamePos);
    gameStateController->gameFinished.Add(this, &CameraMovementController::SetOnStartPosition);
}

void CameraMovementController::SetOnGamePos(int floor) { MoveTo(floorsSettings.at(floor), floorDelay); }

void CameraMovementController::MoveTo(const CameraSettings& settings, float delay) {
    for (const Ref<Engine::Camera>& camera : {mainCamera, guiCamera}) {
        if (!camera) continue;
        Tween::KillAll(camera->transform);
        // It sets out slowly: the row that has just been finished is to be admired.
        Tween::Move(camera->transform, settings.position, movementSpeed).Delay(delay).Ease(unhurried);
        KOZ::SmartAspectRatio::Zoom(camera, settings.size, movementSpeed).Delay(delay).Ease(unhurried);
    }
}

} // namespace ColorsInOrder
