#include "clubs/dance_draw/draw/spray/PaintingFigure.h"

namespace Location::DrawClub {

using enum ItemStep;
using enum TakerType;

COMPONENT(PaintingFigureController, AStartTakerInializator)
COMPONENT(PaintingFigureActivity, AShelvedItem)

void PaintingFigureController::ActivatePainting(bool activate) {
    activityComponent->EnableCollider(!activate);
    if (activate)
        paintingProcess->StartPaint();
    else
        paintingProcess->FinishPaint();
}

const ItemRules& PaintingFigureActivity::Rules() const {
    static const ItemRules rules{.rows = {{{PAINTER_TABLE}, {Hang}, {}},
                                          {{PERSONAGE}, {Hang, Centre}, {GoHome}},
                                          {{BACKET_HOLDER}, {Lie}, {GoHome}},
                                          {{ITEMS_ON_SHELF_HOLDER}, {ForgetPlace}, {ForgetPlace}}},
                                 .pickSound = ActionsTypes::PRINTER_COLORED_FIGURE_START_DRAG,
                                 .dropSound = ActionsTypes::PRINTER_COLORED_FIGURE_PUT_ON};
    return rules;
}

void PaintingFigureActivity::OnStarted() {
    AShelvedItem::OnStarted();
    controller->SetOnTaker();
}

void PaintingFigureActivity::Action(ActivityTaker* place) {
    AShelvedItem::Action(place);
    if (place && place->takerType == PAINTER_TABLE) controller->SetBounds();
}

void PaintingFigureActivity::BreakAction(ActivityTaker* place) {
    AShelvedItem::BreakAction(place);
    if (place && place->takerType == PAINTER_TABLE) LeaveForShelf();
}

void PaintingFigureActivity::OnDragStart() {
    AShelvedItem::OnDragStart();
    if (isThisObject) controller->FinishColor();
}

} // namespace Location::DrawClub
