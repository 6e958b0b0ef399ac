#include "clubs/sport_water/sport/ball_machine/MachineItems.h"

namespace Location::SportClub {

using enum ItemStep;

COMPONENT(BaseBallRaquetActivity, HeldItem)
COMPONENT(BadmintonBallActivity, HeldItem)
COMPONENT(BaseballBallActivity, HeldItem)

// clang-format off
static const ItemRules::Row loaded = {{TakerType::BALLS_MACHINE}, {Hang, Hide}, {GoHome, Show}};
static const ItemRules::Row elsewhere = {{}, {Hang}, {GoHome}};

static const ItemRules racquet = {
    .rows = {{{TakerType::PERSONAGE}, {Hang, Centre, Hide}, {GoHome, ColliderOn, Show}}, elsewhere},
    .leavesNoPlace = {GoHome}};

static const ItemRules shuttlecock = {.rows = {loaded, elsewhere}, .leavesNoPlace = {GoHome}};

static const ItemRules baseball = {
    .rows = {loaded, {{TakerType::PERSONAGE}, {Hang, Centre}, {GoHome}}, elsewhere},
    .leavesNoPlace = {GoHome}};
// clang-format on

const ItemRules& BaseBallRaquetActivity::Rules() const { return racquet; }
const ItemRules& BadmintonBallActivity::Rules() const { return shuttlecock; }
const ItemRules& BaseballBallActivity::Rules() const { return baseball; }

} // namespace Location::SportClub
