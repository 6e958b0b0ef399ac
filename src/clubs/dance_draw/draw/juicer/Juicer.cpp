#include "clubs/dance_draw/draw/juicer/Juicer.h"

#include "location/core/doll/IsDoll.h"

namespace Location::DrawClub {

COMPONENT(JuiserController, Component)
COMPONENT(JuiserActiivity, SwitchActivity)
COMPONENT(JuiserTaker, ActivityTaker)
COMPONENT(EmptyGlassController, Component)
COMPONENT(EmptyGlassManyActivity, HeldItem)

constexpr float pourTime = 1.45f; // s

// ---- the juicer ----

void JuiserActiivity::OnAction() {
    controller->EnableLine(true);
    pouring.Play(ActionsTypes::POURING, distanceSoundVolumeController);
    Start(playRoutine, StopInTime());
}

void JuiserActiivity::OnBreakAction() {
    controller->EnableLine(false);
    pouring.Stop();
}

Steps JuiserActiivity::StopInTime() {
    co_await Seconds(pourTime);
    BreakAction(nullptr);
}

void JuiserTaker::Action(Activity& target) {
    if (target.activityType == ActivityType::EMPTY_GLASS) controller->isHasGlass = true;
}

void JuiserTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (!target || target->activityType != ActivityType::EMPTY_GLASS) return;
    controller->isHasGlass = false;
    activityComponent->BreakAction(this);
}

// ---- cups ----

const ItemRules& EmptyGlassManyActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Centre, Hide, LoopIfFaded}, {GoHome, LoopOff}},
                 {{TakerType::JUISER}, {Hang, Show}, {GoHome}},
                 {{TakerType::FREE_TABLE}, {Lie, OverDefault, OrderZero, Show}, {GoHome, BackOrder}},
                 {{}, {Hang}, {GoHome}}},
        .leavesNoPlace = {GoHome},
        .picked = {Show},
        .dropped = {Hide},
        .pickSound = ActionsTypes::PLASTICK_ITEM_START_DRAG,
        .dropSound = ActionsTypes::PLASTICK_GALSS_PUT_ON};
    return rules;
}

void EmptyGlassManyActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (!place) return;
    if (place->takerType == TakerType::JUISER) controller->Full(true);
    if (IsDoll(place)) controller->Full(false);
}

} // namespace Location::DrawClub
