#include "clubs/dance_draw/dance/dressing/AnimatedDoor.h"

#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(AnimatedDoorController, Component, Open, Close)
COMPONENT(AnimatedDoorActivity, StationaryActivity)

constexpr int slidingDoor = 5; // among the sounds of doors
constexpr float doorVolume = 0.5f;

static void PlayDoorSound(ActionsTypes action) {
    LocationSounds::PlayActionSound(action, slidingDoor, /*loop*/ false, /*allowDuplicate*/ false,
                                    doorVolume);
}

void AnimatedDoorController::Open() {
    if (!std::exchange(isOpened, true)) anim->Trigger("Open");
}

void AnimatedDoorController::Close() {
    if (std::exchange(isOpened, false)) anim->Trigger("Close");
}

void AnimatedDoorActivity::Action(ActivityTaker* place) {
    StationaryActivity::Action(place);
    OnAction();
}

void AnimatedDoorActivity::BreakAction(ActivityTaker* place) {
    StationaryActivity::BreakAction(place);
    OnBreakAction();
}

void AnimatedDoorActivity::OnAction() {
    PlayDoorSound(ActionsTypes::DOOR_OPEN);
    doorController->Open();
}

void AnimatedDoorActivity::OnBreakAction() {
    PlayDoorSound(ActionsTypes::DOOR_CLOSE);
    doorController->Close();
}

} // namespace Location::RurerEdar
