#include "clubs/dance_draw/dance/band/Instruments.h"

#include "location/core/doll/IsDoll.h"

namespace Location::RurerEdar {

COMPONENT(InstrumentActivity, HeldItem)
COMPONENT(InstrumentTaker, ActivityTaker)

// ---- in her hands ----

const ItemRules& InstrumentActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Hide}, {GoHome, Show}}, {{}, {Hang}, {GoHome}}},
        .leavesNoPlace = {GoHome}};
    return rules;
}

void InstrumentActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (IsDoll(place)) multitrackItem->OnItemOn();
}

void InstrumentActivity::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    if (IsDoll(place)) multitrackItem->OnItemOff();
}

// ---- on the stage ----

void InstrumentTaker::Action(Activity& target) {
    ActivityTaker::Action(target);
    if (target.activityType != ActivityType::PERSONAGE) return;
    ShowPictures(false);
    multitrackItem->OnItemOn();
}

void InstrumentTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (!target || target->activityType != ActivityType::PERSONAGE) return;
    ShowPictures(true);
    multitrackItem->OnItemOff();
}

void InstrumentTaker::ShowPictures(bool show) {
    body->SetActive(show);
    if (sticks) sticks->SetActive(show);
}

} // namespace Location::RurerEdar
