#include "clubs/sport_water/water/shop/CashBox.h"

#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(CheckController, AStartTakerInializator, MoveCheck, HideCheck)
COMPONENT(CheckActivity, MovableActivity)
COMPONENT(CashBoxController, Component, MoveCheck)
COMPONENT(CashBoxActivity, StationaryActivity)
COMPONENT(CashBoxTaker, ActivityTaker)

constexpr float printTime = 3; // s

void CheckController::MoveCheck() {
    if (std::exchange(isShowed, true)) return;
    Engine::Tween::ScaleY(transform, 1, printTime).Then(this, [this] {
        activityComponent->EnableCollider(true);
    });
}

void CheckController::HideCheck() {
    if (!std::exchange(isShowed, false)) return;
    transform->SetScale({1, 0, 1});
    activityComponent->EnableCollider(false);
}

void CheckActivity::OnStarted() {
    MovableActivity::OnStarted();
    controller->SetOnTaker();
}

void CheckActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!place) return;
    if (place->takerType == TakerType::TRASH) {
        BreakAction(place);
        controller->HideCheck(); // after it has left, or it would keep the bin's scale
    }
}

void CheckActivity::PlayStartDragSound() { LocationSounds::PlayActionSound(ActionsTypes::START_DRAG_CHECK); }

} // namespace Location::WaterClub
