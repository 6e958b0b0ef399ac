#include "clubs/dance_draw/draw/printer/PrinterMachine.h"

namespace Location::DrawClub {

COMPONENT(PrinterMachineController, Component, StartPrinting, StopPrintFigure)
COMPONENT(PrinterMachineActivity, SwitchActivity)
COMPONENT(PrinterMachineTaker, ActivityTaker)

constexpr float maskTop = 3.45f; // local y at which a figure is whole

void PrinterMachineController::SetColor(Color color) {
    targetColor = color;
    lineSpriteRenderer->color = color;
}

void PrinterMachineController::StartPrinting(bool enable) {
    EnableLine(enable);
    anim->Trigger(enable ? "Printing" : "Idle");
    Get<PrinterMachineActivity>()->isActive = enable; // also when it stops without a tap
    if (enable) {
        StartPrintFigure();
        working.Play(ActivityType::_3D_PRINTER, distanceSoundVolumeController);
    } else {
        StopPrintFigure();
        working.Stop();
    }
}

void PrinterMachineController::StartPrintFigure() {
    if (!targetFigure) {
        ResetPrinter();
        CreateFigure(printerFigureChooserController->GetTargetFigureSprite());
    }
    rising.Kill();
    rising = Engine::Tween::MoveLocalY(mask, maskTop, speed)
                 .BySpeed()
                 .Ease(Engine::Ease::Linear)
                 .Then(this, &PrinterMachineController::OnFinishPrintFigure);
}

void PrinterMachineController::CreateFigure(Ref<Engine::Sprite> sprite) {
    const Ref<Object> figure = Engine::Copy(*figureTemplate, figureHolder.Get());
    figure->transform->SetLocalPosition({});
    if (positionsLimitter) figure->Get<MovableActivity>()->SetDragArea(positionsLimitter->ActivityArea());
    targetFigure = figure->Get<PrinterFigureController>();
    targetFigure->SpriteRenderer->sprite = sprite;
    targetFigure->SpriteRenderer->color = targetColor;
    targetFigure->reposition.Add(this, &PrinterMachineController::OnFigureReposition);
}

void PrinterMachineController::OnFinishPrintFigure() {
    StartPrinting(false);
    if (targetFigure) targetFigure->Get<Activity>()->EnableCollider(true);
}

void PrinterMachineController::OnFigureReposition() {
    // Where it goes from now on has nothing to do with the next one.
    targetFigure->reposition.Remove(this, &PrinterMachineController::OnFigureReposition);
    targetFigure = nullptr;
}

void PrinterMachineTaker::Action(Activity& target) {
    if (const auto coil = target.Get<CoilController>()) controller->SetColor(coil->GetColor());
}

void PrinterMachineTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    controller->StartPrinting(false);
}

} // namespace Location::DrawClub
