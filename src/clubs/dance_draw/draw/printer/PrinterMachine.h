#pragma once

#include "clubs/dance_draw/draw/printer/PrinterFigureChooser.h"
#include "engine/draw/Animator.h"
#include "engine/tween/Tween.h"
#include "location/life/things/switches/Switches.h"

namespace Location::DrawClub {

/// The 3D printer: a rising mask uncovers the figure. It makes the next one only after the last has been put
/// into a basket or a cupboard. It stands on one object with its PrinterMachineActivity.
class PrinterMachineController : public Component {
public:
    void Initialize(Ref<LocationController> limitter) { positionsLimitter = limitter; }
    /// Of all figures that are begun from now on.
    void SetColor(Color color);
    /// After a stop it goes on with the same figure.
    void StartPrinting(bool enable);
    void EnableLine(bool on) { line->SetActive(on); }
    void StartPrintFigure();
    void StopPrintFigure() { rising.Kill(); }
    void ResetPrinter() { mask->SetLocalPosition(startMaskPosition); }

protected:
    void OnStarted() override { startMaskPosition = mask->LocalPosition(); }

private:
    void CreateFigure(Ref<Engine::Sprite> sprite);
    void OnFinishPrintFigure();
    void OnFigureReposition();

    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< without it, it is silent
    Ref<PrinterFigureChooserController> printerFigureChooserController;
    Ref<Engine::Animator> anim; ///< "Printing", "Idle"
    Ref<Object> line;           ///< the beam
    Ref<Engine::SpriteRenderer> lineSpriteRenderer;
    Ref<Transform> mask;
    Ref<Object> figureTemplate; ///< with its collider off
    Ref<Object> figureHolder;
    float speed = 5; ///< units/s of the mask
    Color targetColor;
    FIELDS(distanceSoundVolumeController, printerFigureChooserController, anim, line, lineSpriteRenderer,
           mask, figureTemplate, figureHolder, speed, targetColor)

    Ref<LocationController> positionsLimitter;
    Ref<PrinterFigureController> targetFigure; ///< is being printed, or waits to be put away
    Vec3 startMaskPosition;
    Engine::Tween rising;
    LoopSound working;
};

/// A tap starts or stops the printer.
class PrinterMachineActivity : public SwitchActivity {
public:
    void OnAction() override { controller->StartPrinting(true); }
    void OnBreakAction() override { controller->StartPrinting(false); }

private:
    Ref<PrinterMachineController> controller;
    FIELDS(controller)
};

/// Holds the coil. The printer stops when that leaves.
class PrinterMachineTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

private:
    Ref<PrinterMachineController> controller;
    FIELDS(controller)
};

} // namespace Location::DrawClub
