#include "location/life/things/places/Trash.h"

#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(TrashController, Component, Open, Close)
COMPONENT(TrashActivity, SwitchActivity)
COMPONENT(TrashTaker, ActivityTaker)

constexpr float openHeight = 2.53f; // of the lid
constexpr float lidTime = 0.2f;     // s
constexpr int lidSound = 2;

void TrashController::Open() {
    if (std::exchange(isOpen, true)) return;
    LocationSounds::PlayActionSound(ActionsTypes::OPEN_ITEM, lidSound);
    Engine::Tween::MoveLocalY(cup, openHeight, lidTime);
}

void TrashController::Close() {
    if (!std::exchange(isOpen, false)) return;
    LocationSounds::PlayActionSound(ActionsTypes::CLOSE_ITEM, lidSound);
    Engine::Tween::MoveLocalY(cup, startCupPos, lidTime);
}

void TrashController::RattleLid() {
    if (isOpen) return;
    LocationSounds::PlayActionSound(ActionsTypes::CLOSE_ITEM, lidSound);
    rattling.Play(cup);
}

void TrashTaker::OnRefused(const Activity& target) {
    if (IsCanBeStanded(target)) trashController->RattleLid();
}

void TrashTaker::Action(Activity&) { LocationSounds::PlayTakerSound(TakerType::TRASH); }

} // namespace Location
