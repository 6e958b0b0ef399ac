#include "clubs/dance_draw/draw/bottles/EmptyBottle.h"

#include "engine/tween/Tween.h"

namespace Location::DrawClub {

using Engine::Tween;
using enum ItemStep;
using enum TakerType;

COMPONENT(EmptyBottleController, Component)
COMPONENT(EmptyBottleActivity, HeldItem)

constexpr float levelTime = 0.2f;   // s to fill or to empty
constexpr int priorityUnderTap = 1; // the machine's own buttons come first

// ---- the paint ----

void EmptyBottleController::SetLiquidColor(Color color) { liquidSpriteRenderer->color = paintColor = color; }

void EmptyBottleController::StopLiquid() { Tween::KillAll(liquid); }

void EmptyBottleController::SetFull(bool full) {
    StopLiquid();
    Tween::ScaleY(liquid, full ? 1.f : 0.f, levelTime);
    isFull = full;
}

// ---- the bottle ----

const ItemRules& EmptyBottleActivity::Rules() const {
    // clang-format off
    static const ItemRules rules{
        .rows = {
            {{PAINTER_MACHINE}, {Hang, Hide},   {GoHome, Show}},
            {{PERSONAGE},       {Hang, Centre}, {GoHome}},
            {{},                {Hang},         {GoHome}}},
        .leavesNoPlace = {GoHome},
        .pickSound = ActionsTypes::GLASS_START_DRAG, .dropSound = ActionsTypes::GLASS_PUT_ON};
    // clang-format on
    return rules;
}

void EmptyBottleActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (!place) return;
    const TakerType kind = place->takerType;
    if (kind == PAINTER_MACHINE) controller->PourLiquid();
    if (kind == COLORMIXER_MACHINE || kind == COLORS_MIXER_TAP) ChangeHitPriority(priorityUnderTap);
    if (kind == COLOR_MIX_BOX) place->Release(*this);
}

void EmptyBottleActivity::OnDragStart() {
    HeldItem::OnDragStart();
    startBottleDrag.Raise(controller->IsFull());
}

void EmptyBottleActivity::OnDragEnd() {
    HeldItem::OnDragEnd();
    endBottleDrag.Raise();
}

} // namespace Location::DrawClub
