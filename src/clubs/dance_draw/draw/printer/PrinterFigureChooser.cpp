#include "clubs/dance_draw/draw/printer/PrinterFigureChooser.h"

#include "engine/tween/LookTween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

using Engine::LookTween;
using Engine::Tween;

COMPONENT(PrinterFigureChooserController, Component, Move)
COMPONENT(PrinterFigureChooserActivity, StationaryActivity, OnAction)

void PrinterFigureChooserController::SetFiguresOnStarPositions() {
    figuresList = figuresHolder->GetAllBelow<PrinterFigureController>();
    int x = 0;
    for (const auto& design : figuresList) {
        design->transform->SetLocalPosition({float(x), 0, 0});
        x += step;
    }
}

void PrinterFigureChooserController::Move() {
    if (!isMoving) Start(OneMoveIteration());
}

Steps PrinterFigureChooserController::OneMoveIteration() {
    isMoving = true;
    for (const auto& design : figuresList)
        Tween::MoveLocalX(design->transform, design->transform->LocalPosition().x - float(step), speed)
            .Ease(Engine::Ease::Linear);
    LookTween::Fade(figuresList[0]->SpriteRenderer, 0, speed);
    co_await LookTween::Fade(figuresList[1]->SpriteRenderer, 1, speed);
    RepositionAllFigures();
    isMoving = false;
}

void PrinterFigureChooserController::RepositionAllFigures() {
    figuresList.front()->transform->SetLocalPosition({float(step) * float(figuresList.size() - 1), 0, 0});
    std::ranges::rotate(figuresList, figuresList.begin() + 1);
}

void PrinterFigureChooserActivity::Action(ActivityTaker*) {
    OnAction();
    LocationSounds::PlayActivitySound(ActivityType::_3D_PRINTER_CHOOSER);
}

} // namespace Location::DrawClub
