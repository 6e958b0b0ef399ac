#include "clubs/dance_draw/dance/performances/Interview.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(GameCameraViewController, Component, CameraOn)
COMPONENT(GameCameraViewActivity, StationaryActivity)
COMPONENT(InterviewGameController, AGamePlace)

constexpr int cameraSound = 5; // in the rows for switching on and off

void GameCameraViewActivity::Action(ActivityTaker* place) {
    StationaryActivity::Action(place);
    controller->CameraOn(true);
    LocationSounds::PlayActionSound(ActionsTypes::ITEM_ON, cameraSound);
}

void GameCameraViewActivity::BreakAction(ActivityTaker* place) {
    StationaryActivity::BreakAction(place);
    controller->CameraOn(false);
    LocationSounds::PlayAt(*this, ActionsTypes::ITEM_OFF, cameraSound);
}

void InterviewGameController::Perform(PersonageController& player) {
    cameraActivity->Action(nullptr);
    player.animationController->PropsOneAnimation(ActivityType::MICROPHONE, 0, true, PersonagePosition::SIT);
}

/// Nothing clicks when she gets up without having given an interview.
void InterviewGameController::ResetGame() {
    if (cameraActivity->isActive) cameraActivity->BreakAction(nullptr);
}

} // namespace Location::RurerEdar
