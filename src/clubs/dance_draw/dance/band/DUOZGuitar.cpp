#include "clubs/dance_draw/dance/band/DUOZGuitar.h"

#include "location/core/doll/IsDoll.h"

namespace Location::RurerEdar {

COMPONENT(DUOZGuitarSound, Component)
COMPONENT(DUOZGuitarActiviy, HeldItem)

void DUOZGuitarSound::GiveWay() {
    if (const Ref<ActivityTaker> hands = activityComponent->currentTaker) hands->Release(*activityComponent);
}

const ItemRules& DUOZGuitarActiviy::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Hide, LoopOn}, {GoHome, Show, LoopOff}},
                 {{}, {Hang}, {GoHome}}},
        .leavesNoPlace = {GoHome}};
    return rules;
}

void DUOZGuitarActiviy::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (IsDoll(place)) playableSound->OnClick();
}

void DUOZGuitarActiviy::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    if (IsDoll(place)) speakersSound->SetPlayed(false, true);
}

} // namespace Location::RurerEdar
