#include "clubs/sport_water/water/lagoon/IceCreamActivity.h"

namespace Location::WaterClub {

using enum ItemStep;

COMPONENT(IceCreamActivity, HeldItem)

// clang-format off
static const ItemRules iceCream = {
    .rows = {
        {{TakerType::PERSONAGE}, {Hang, Hide}, {GoHome, Hide}},
        {{},                     {Hang},       {GoHome}}},
    .leavesNoPlace = {GoHome},
    .picked = {Show}, // out of her hand, or on its way home
    .arrived = {Show}};
// clang-format on

const ItemRules& IceCreamActivity::Rules() const { return iceCream; }

} // namespace Location::WaterClub
