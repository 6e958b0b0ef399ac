#include "clubs/dance_draw/draw/craft/Tools.h"

namespace Location::DrawClub {

using enum ItemStep;

COMPONENT(PencilBrushActivity, HeldItem)
COMPONENT(MeterActivity, HeldItem)
COMPONENT(ScissorsActivity, HeldItem)

// clang-format off
static const ItemRules pencil = {
    .rows = {
        {{TakerType::PERSONAGE}, {Hang, Hide}, {GoHome, ColliderOn, Show}},
        {{},                     {Hang},       {GoHome}}},
    .leavesNoPlace = {GoHome}};

static const ItemRules handTool = {
    .rows = {
        {{TakerType::PERSONAGE}, {Hang, ColliderOff, Hide}, {GoHome, ColliderOn, Show}},
        {{},                     {},                        {GoHome}}}};
// clang-format on

const ItemRules& PencilBrushActivity::Rules() const { return pencil; }
const ItemRules& MeterActivity::Rules() const { return handTool; }
const ItemRules& ScissorsActivity::Rules() const { return handTool; }

} // namespace Location::DrawClub
