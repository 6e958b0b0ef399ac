#include "clubs/dance_draw/dance/records/VinilMachine.h"

#include "clubs/dance_draw/dance/records/VinilDisc.h"
#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

using Engine::Tween;

COMPONENT(VinilMachineController, Component, Open, Close)
COMPONENT(VinilMachineActivity, SwitchActivity)
COMPONENT(VinilMachineTaker, ActivityTaker)

constexpr float openLid = -0.65f; // its height, flipped over the hinge
constexpr float lidTime = 0.7f;   // s
constexpr float armOnDisc = -22;  // degrees
constexpr float armTime = 0.2f;   // s
constexpr int lidSound = 3;       // in the rows for opening and closing

void VinilMachineController::Open() { MoveLid(true); }
void VinilMachineController::Close() { MoveLid(false); }

void VinilMachineController::MoveLid(bool open) {
    if (isOpen == open || isDiskIn) return;
    LocationSounds::PlayActionSound(open ? ActionsTypes::OPEN_ITEM : ActionsTypes::CLOSE_ITEM, lidSound);
    isOpen = open;
    shaking.Stop();
    Tween::KillAll(glassCover);
    Tween::ScaleY(glassCover, open ? openLid : 1, lidTime);
}

void VinilMachineController::ShakeLid() {
    if (!isOpen) shaking.Play(glassCover);
}

void VinilMachineController::OnDiskSet(Color color) {
    if (std::exchange(isDiskIn, true)) return;
    disc->color = color;
    disc->SetEnabled(true);
    Tween::Turn(traker, {0, 0, armOnDisc}, armTime);
    particleNotes->Play();
}

void VinilMachineController::OnDiskRemove() {
    if (!std::exchange(isDiskIn, false)) return;
    disc->SetEnabled(false);
    Tween::Turn(traker, {}, armTime);
    particleNotes->Stop();
}

/// None for whatever is no record.
static Ref<VinilDiscController> DiscOf(const Activity* item) {
    using enum ActivityType;
    if (!item || (item->activityType != VINIL_DISC && item->activityType != VINIL_DISC_BOX)) return nullptr;
    return item->Get<VinilDiscController>();
}

bool VinilMachineTaker::IsCanUsed(const Activity&) {
    return vinilMachineController->IsOpen() && Engine::FirstFinger::HasPulled();
}

void VinilMachineTaker::OnRefused(const Activity& target) {
    if (DiscOf(&target)) vinilMachineController->ShakeLid();
}

void VinilMachineTaker::Action(Activity& target) {
    const auto disc = DiscOf(&target);
    if (!disc) return;
    vinilMachineController->OnDiskSet(disc->GetVinilColor());
    tune.PlayAlways(TakerType::VINIL_MACHINE, nullptr, disc->IdSound());
    playableSound->OnClick();
}

void VinilMachineTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (!DiscOf(target)) return;
    vinilMachineController->OnDiskRemove();
    tune.Stop();
    playableSound->SetPlayedState(false, true);
}

} // namespace Location::RurerEdar
