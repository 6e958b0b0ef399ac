#include "clubs/dance_draw/dance/bar/Snacks.h"

namespace Location::RurerEdar {

using enum ItemStep;
using enum TakerType;

COMPONENT(FruitActivity, FoodActivity)
COMPONENT(PopcornActivity, HeldItem)

// clang-format off
static const ItemRules fruit = {
    .rows = {
        {{PERSONAGE},      {Hang, Centre, OrderZero, ColliderOff, LoopIfFaded},
                           {GoHome, Hide, BackOrder, ColliderOn, BackRotation, LoopOff}},
        {{BLENDER, TRASH}, {Hang, Hide, ColliderOff, LeaveAtOnce}, {GoHome}},
        {{FREE_TABLE},     {Lie, OverDefault, OrderZero},          {GoHome, BackOrder}},
        {{},               {Hang, ColliderOn},                     {GoHome, ColliderOn, Show}}},
    .leavesNoPlace = {GoHome},
    .picked = {Show}, // also when it is caught on its way home
    .arrived = {Show, ColliderOn}};

static const ItemRules popcorn = {
    .rows = {
        {{PERSONAGE}, {Hang, Hide, LoopIfFaded}, {GoHome, Show, LoopOff}},
        {{},          {Hang},                    {GoHome}}}};
// clang-format on

const ItemRules& FruitActivity::Rules() const { return fruit; }
const ItemRules& PopcornActivity::Rules() const { return popcorn; }

} // namespace Location::RurerEdar
