#include "clubs/sport_water/water/floats/SwimBoardActivity.h"

#include "location/core/doll/IsDoll.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(SwimBoardActivity, HeldItem)

const ItemRules& SwimBoardActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, Hide}, {GoHome, Show, ColliderOn}}, {{}, {}, {GoHome}}},
        .leavesNoPlace = {GoHome},
        .pickSound = ActionsTypes::START_DRAG_INFL_BALL};
    return rules;
}

void SwimBoardActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (IsDoll(place)) LocationSounds::PlayActivitySound(ActivityType::LIFE_BUOY);
}

} // namespace Location::WaterClub
