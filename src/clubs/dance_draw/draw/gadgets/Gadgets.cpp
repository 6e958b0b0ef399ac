#include "clubs/dance_draw/draw/gadgets/Gadgets.h"

#include "location/core/doll/IsDoll.h"

namespace Location::DrawClub {

using enum ItemStep;

COMPONENT(PhoneController, Component, Play)
COMPONENT(PhoneActivity, SwitchActivity)
COMPONENT(PhoneMovableActivity, HeldItem)
COMPONENT(JoystickActivity, HeldItem)

constexpr float longestRing = 8; // s; nobody may come to it for minutes

void PhoneActivity::OnAction() {
    phoneController->Play();
    bell.Play("phone_bell", distanceSoundVolumeController);
    Start(ring, EndRing());
}

Steps PhoneActivity::EndRing() {
    co_await Seconds(longestRing);
    bell.Stop();
}

void PhoneActivity::OnBreakAction() {
    phoneController->Stop();
    bell.Stop();
}

const ItemRules& PhoneMovableActivity::Rules() const {
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Centre, ColliderOff, Hide}, {GoHome, ColliderOn, Show}},
                 {{}, {Hang}, {GoHome}}},
        .leavesNoPlace = {GoHome}};
    return rules;
}

void PhoneMovableActivity::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    if (IsDoll(place)) controller->Stop();
}

const ItemRules& JoystickActivity::Rules() const {
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, SoundOnce}, {GoHome}}, {{}, {}, {GoHome}}},
        .pickSound = ActionsTypes::PRINTER_COLORED_FIGURE_START_DRAG};
    return rules;
}

} // namespace Location::DrawClub
