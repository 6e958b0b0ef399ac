#include "clubs/dance_draw/draw/spray/PaintingMachine.h"

#include "clubs/dance_draw/draw/bottles/EmptyBottle.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(PaintingMachineController, Component)
COMPONENT(PaintingMachineTaker, ActivityTaker)
COMPONENT(PaintingBottleController, Component)
COMPONENT(PaintingBottleActivity, HeldItem)

void PaintingMachineController::SetColor(Color color) {
    sprayController->SetTargetColor(color.WithAlpha(1));
    liquidSpriteRenderer->color = color.WithAlpha(1);
    liquidInBottleSpriteRenderer->color = color;
}

// ---- the slot ----

void PaintingMachineTaker::OnShown() {
    EmptyBottleActivity::startBottleDrag.Add(&links, [this](bool isFull) { controller->HintOn(isFull); });
    EmptyBottleActivity::endBottleDrag.Add(&links, [this] { controller->HintOn(false); });
}

void PaintingMachineTaker::Action(Activity& target) {
    const auto bottle = target.Get<IBottleController>();
    if (!bottle) return;
    LocationSounds::PlayTakerSound(TakerType::PAINTER_MACHINE);
    // One that the player has filled has poured itself out by now.
    if (target.activityType == ActivityType::EMPTY_BOTTLE && bottle->IsFull()) return;
    controller->SetColor(bottle->PaintColor());
    controller->ShowBottle(true);
}

void PaintingMachineTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    controller->SetColor({1, 1, 1, 1});
    controller->ShowBottle(false);
}

// ---- a bottle ----

const ItemRules& PaintingBottleActivity::Rules() const {
    using enum ItemStep;
    using enum TakerType;
    // clang-format off
    static const ItemRules rules{
        .rows = {
            {{PAINTER_MACHINE}, {Hang, Hide},   {GoHome, Show}},
            {{PERSONAGE},       {Hang, Centre}, {GoHome}},
            {{},                {Hang},         {GoHome}}},
        .leavesNoPlace = {GoHome}};
    // clang-format on
    return rules;
}

void PaintingBottleActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (place && place->takerType == TakerType::COLOR_MIX_BOX) place->Release(*this);
}

} // namespace Location::DrawClub
