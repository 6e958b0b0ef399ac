#include "clubs/dance_draw/dance/photo/Projector.h"

#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(ProjectorController, Component, SetOn, SetOff, ChangeImage)
COMPONENT(ProjectorActivity, SwitchActivity)
COMPONENT(ProjectorDiscActivity, HeldItem)
COMPONENT(ProjectorTaker, ActivityTaker)

constexpr int projectorClick = 6; // among the sounds of switches

void ProjectorController::Shine(bool on) {
    imageOnTV->SetActive(on);
    shine->SetEnabled(on);
}

void ProjectorController::ChangeImage() {
    if (listPictures.empty()) return;
    if (pictureIndex >= listPictures.size()) pictureIndex = 0;
    imageChanged->sprite = listPictures[pictureIndex++];
}

void ProjectorActivity::Action(ActivityTaker* place) {
    SwitchActivity::Action(place);
    LocationSounds::PlayActionSound(ActionsTypes::ITEM_ON, projectorClick);
    rattle.Play(TakerType::PROJECTOR, distanceSoundVolumeController);
}

void ProjectorActivity::BreakAction(ActivityTaker* place) {
    SwitchActivity::BreakAction(place);
    LocationSounds::PlayActionSound(ActionsTypes::ITEM_OFF, projectorClick);
    rattle.Stop();
}

const ItemRules& ProjectorDiscActivity::Rules() const {
    using enum ItemStep;
    // clang-format off
    static const ItemRules rules{.rows = {
        {{TakerType::PROJECTOR}, {Hang, LeaveAtOnce, SoundOnce}, {GoHome}},
        {{},                     {Hang},                         {GoHome}}}};
    // clang-format on
    return rules;
}

void ProjectorTaker::Action(Activity& target) {
    if (target.activityType != ActivityType::PROJECTOR_DISC) return;
    BreakAction(&target);
    projectorController->ChangeImage();
}

} // namespace Location::RurerEdar
