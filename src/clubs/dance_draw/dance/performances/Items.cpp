#include "clubs/dance_draw/dance/performances/Items.h"

#include "location/core/doll/IsDoll.h"
#include "location/life/states/ItemForms.h"

namespace Location::RurerEdar {

COMPONENT(HeadphonesActivity, HeldItem)
COMPONENT(MicrophoneActivity, HeldItem)

static std::vector<ItemRules::Row> AsProp() {
    using enum ItemStep;
    return {{{TakerType::PERSONAGE}, {Hang, Hide}, {GoHome, Show, ColliderOn}}, {{}, {Hang}, {GoHome}}};
}

const ItemRules& HeadphonesActivity::Rules() const {
    static const ItemRules rules{.rows = AsProp()};
    return rules;
}

void HeadphonesActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (IsDoll(place)) ChangeHitPriority(overTheDoll);
}

const ItemRules& MicrophoneActivity::Rules() const {
    static const ItemRules rules{.rows = AsProp(), .pickSound = ActionsTypes::MIC_START_DRAG};
    return rules;
}

} // namespace Location::RurerEdar
