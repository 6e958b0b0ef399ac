#include "clubs/sport_water/sport/table_tennis/TennisItems.h"

namespace Location::SportClub {

using enum ItemStep;

COMPONENT(TennisRacquetActivity, HeldItem)
COMPONENT(TennisBallActivity, HeldItem)

// clang-format off
static const ItemRules racquet = {
    .rows = {{{TakerType::PERSONAGE}, {Hang, Centre, Hide}, {GoHome, Show}},
             {{},                     {Hang},               {GoHome}}},
    .leavesNoPlace = {GoHome}};

static const ItemRules ball = {
    .rows = {{{TakerType::PERSONAGE}, {Hang}, {GoHome}},
             {{},                     {Hang}, {GoHome}}},
    .leavesNoPlace = {GoHome}};
// clang-format on

const ItemRules& TennisRacquetActivity::Rules() const { return racquet; }
const ItemRules& TennisBallActivity::Rules() const { return ball; }

} // namespace Location::SportClub
