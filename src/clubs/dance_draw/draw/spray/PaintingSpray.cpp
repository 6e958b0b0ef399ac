#include "clubs/dance_draw/draw/spray/PaintingSpray.h"

#include "location/core/doll/IsDoll.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(PaintingSprayController, Component)
COMPONENT(PaintingSprayActivity, HeldItem)
COMPONENT(PaintingTableTaker, ActivityTaker)

constexpr float lateFigureTime = 3; // s to colour a figure that is laid before a doll

// ---- what it does ----

void PaintingSprayController::SetTargetColor(Color color) {
    targetColor = sprayParticle->startColor = color;
    if (targetFigure) targetFigure->SetColor(color);
}

void PaintingSprayController::ActivatePainting(bool activate) {
    sprayParticle->object->SetActive(activate);
    if (targetFigure) targetFigure->ActivatePainting(activate);
    if (activate)
        hissing.Play(ActionsTypes::SPRAY, distanceSoundVolumeController);
    else
        hissing.Stop();
}

void PaintingSprayController::AutoColoredTargetFigure(float time) {
    if (targetFigure) targetFigure->Colored(time);
}

void PaintingSprayController::BreakAutoColoredTaretFigure() {
    if (targetFigure) targetFigure->BreakColored();
}

// ---- who holds it ----

const ItemRules& PaintingSprayActivity::Rules() const {
    using enum ItemStep;
    static const ItemRules rules{
        .rows = {{{TakerType::PERSONAGE}, {Hang, ColliderOff}, {GoHome, ColliderOn}}, {{}, {}, {GoHome}}}};
    return rules;
}

void PaintingSprayActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (IsDoll(place)) controller->ActivatePainting(true);
}

void PaintingSprayActivity::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    if (IsDoll(place)) controller->ActivatePainting(false);
}

void PaintingSprayActivity::OnDragStart() {
    HeldItem::OnDragStart();
    if (isThisObject) controller->ActivatePainting(true);
}

void PaintingSprayActivity::OnDragEnd() {
    if (isThisObject) controller->ActivatePainting(false);
    HeldItem::OnDragEnd();
}

// ---- the table ----

void PaintingTableTaker::Action(Activity& target) {
    const auto figure = target.Get<PaintingFigureController>();
    if (!figure) return;
    LocationSounds::PlayTakerSound(TakerType::PAINTER_TABLE);
    figure->SetColor(sprayController->TargetColor());
    sprayController->SetTargetFigure(figure);
    if (sprayPaintingPlaceTaker->TryToFindActivity(ActivityType::PERSONAGE))
        sprayController->AutoColoredTargetFigure(lateFigureTime);
}

void PaintingTableTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    const auto figure = target ? target->Get<PaintingFigureController>() : nullptr;
    if (!figure) return;
    figure->BreakColored();
    if (figure->IsPainting()) figure->ActivatePainting(false); // the spray forgets it now
    sprayController->SetTargetFigure(nullptr);
}

} // namespace Location::DrawClub
