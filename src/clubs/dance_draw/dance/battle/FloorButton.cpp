#include "clubs/dance_draw/dance/battle/FloorButton.h"

#include "engine/physics/Contact.h"
#include "location/core/MovableActivity.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(FloorButtonController, Component, OnClick, Activate, Deactivate)
COMPONENT(DanceButtleButtonActivity, StationaryActivity)

constexpr float litTime = 0.2f; // s

void FloorButtonController::OnShown() {
    MovableActivity::endDrag.Add(this, &FloorButtonController::MovableActivity_endDrag);
}

void FloorButtonController::OnHidden() {
    MovableActivity::endDrag.Remove(this, &FloorButtonController::MovableActivity_endDrag);
}

void FloorButtonController::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag == "Player" && !targetDoll) targetDoll = contact.object.Parent();
}

void FloorButtonController::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag == "Player" && targetDoll == contact.object.Parent()) targetDoll = nullptr;
}

void FloorButtonController::MovableActivity_endDrag(Activity& released) {
    if (targetDoll == released.object) OnClick();
}

void FloorButtonController::OnClick() {
    if (std::exchange(activated, true)) return;
    Activate(true);
    onClick.Raise(id);
    Start(delayDeactivateRoutine, DelayDeactivate());
    LocationSounds::PlayActivitySound(ActivityType::BUTTON_ONFLOOR, soundId);
}

Steps FloorButtonController::DelayDeactivate() {
    co_await Seconds(litTime);
    Deactivate();
}

void FloorButtonController::Deactivate() {
    if (std::exchange(activated, false)) Activate(false);
}

} // namespace Location::RurerEdar
