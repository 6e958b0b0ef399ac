#include "location/core/entrances/Rooms.h"

#include "framework/scenes/SceneLoader.h"

namespace Location {

COMPONENT(RoomEnterController, Component, Action, GoToScene, Activate, ShowPanel, EnterSuccess, EnterFailure)

constexpr float panelTime = 0.2f; // s
constexpr float leaveDelay = 3;   // s in which the diamonds fly

void RoomEnterController::OnCreated() {
    if (playButton) playButtonStartPos = playButton->LocalPosition().y;
    if (priceText) priceText->SetText(Text(resourceBilling->Price()));
}

void RoomEnterController::OnShown() {
    TouchChecker::endTap.Add(this, &RoomEnterController::OnTouchUp);
    const bool isOpened = RoomsActivationController::IsCabinetActive(Get<RoomEnterActivator>()->type);
    Activate(active || isOpened || resourceBilling->Price() <= 0);
}

void RoomEnterController::OnTouchUp() {
    if (TouchChecker::touchedObject == object) Action();
}

void RoomEnterController::Action() {
    if (active)
        GoToScene();
    else
        TryToBuy();
}

bool RoomEnterController::TryToBuy() {
    return resourceBilling->PayFor(transform, [this] { Get<RoomEnterActivator>()->Activate(); });
}

void RoomEnterController::GoToScene() {
    if (!KOZ::SceneLoader::IsLoadingLevel()) KOZ::SceneLoader::SwitchViaEmpty(scene);
}

void RoomEnterController::EnterSuccess() { CallAfter(leaveDelay, &RoomEnterController::GoToScene); }

void RoomEnterController::Activate(bool activate) {
    active = activate;
    if (price) price->SetActive(!active);
    if (!playButton) return;
    playButton->SetLocalPosition(active ? Vec3() : Vec3{playButton->LocalPosition().x, playButtonStartPos});
}

void RoomEnterController::ShowPanel(bool show) {
    if (show == std::exchange(panelShowed, show)) return;
    if (coll) coll->SetEnabled(show);
    if (!panel) return;
    if (show) panel->SetActive(true);
    panelScaling.Kill();
    panelScaling = Engine::Tween::Scale(panel->transform, 1, panelTime);
    panelScaling.Ease(Engine::Ease::InOutSine).Then(this, [this, show] { panel->SetActive(show); });
}

} // namespace Location
