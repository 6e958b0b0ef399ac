#include "clubs/dance_draw/dance/bar/Snacks.h"

namespace Location::RurerEdar {

using enum ItemStep;
using enum TakerType;

COMPONENT(FruitActivity, FoodActivity)
COMPONENT(PopcornActivity, HeldItem)

// clang-format off
static const ItemRules fruit = {
    .rows = {
        {{PERSONAGE},      {Hang, Centre, OrderZero, ColliderOff, Stand, LoopIfFaded},
                           {GoHome, Hide, BackOrder, ColliderOn, BackRotation, Unstand, LoopOff}},
        {{BLENDER, TRASH}, {Hang, Hide, ColliderOff, Stand, LeaveAtOnce}, {GoHome}},
        {{FREE_TABLE},     {Lie, OverDefault, OrderZero, Stand},          {GoHome, BackOrder}},
        {{},               {Hang, ColliderOn, Stand},                     {GoHome, ColliderOn, Show, Unstand}}},
    .leavesNoPlace = {GoHome},
    .picked = {Show}, // also when it is caught on its way home
    .arrived = {Show, ColliderOn}};

static const ItemRules popcorn = {
    .rows = {
        {{PERSONAGE}, {Hang, Stand, Hide, LoopIfFaded}, {GoHome, Unstand, Show, LoopOff}},
        {{},          {Hang},                           {GoHome}}}};
// clang-format on

const ItemRules& FruitActivity::Rules() const { return fruit; }
const ItemRules& PopcornActivity::Rules() const { return popcorn; }

} // namespace Location::RurerEdar
