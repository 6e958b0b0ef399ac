#include "minigames/drawing_art/colour_mix/painting/PaintProcessController.h"

namespace ColorMix::Painting {

COMPONENT(PaintProcessController, Component, Save, Clear)

void PaintProcessController::OnShown() {
    colorMixerProcessor->colorMixed.Add(&links, [this](Color color) {
        if (process) process->SetColor(color);
    });
    ColorsItem::setColorVariant.Add(&links, [this](Color) { canBlending = true; });
    BrushMover::stopDrag.Add(&links, [this] { Save(); });
}

void PaintProcessController::OnStarted() {
    SetInstrument();
    SetProcess(0);
    canPaint = true;
}

void PaintProcessController::SetProcess(int index) {
    if (index == 0) process = std::make_unique<Paints>();
    if (process) process->Init(linesParent, instrumentController);
}

void PaintProcessController::StartPainting() {
    if (!canPaint || !canBlending || !process) return;
    paintStarted = true;
    process->StartProcess();
    colorMixerProcessor->StartBlending();
}

void PaintProcessController::Painting() {
    if (!paintStarted || !process) return;
    process->Process();
    colorMixerProcessor->Blending();
}

void PaintProcessController::FinishPainting() {
    paintStarted = false;
    if (process) process->FinishProcess({this, &PaintProcessController::Save});
    colorMixerProcessor->FinishBlending();
}

void PaintProcessController::Save() {
    saverController->SaveCanvas();
    Clean();
}

void PaintProcessController::Clean() {
    if (linesParent->object->Children().empty()) return;
    Engine::DestroyChildren(*linesParent->object);
    canvasCleaned.Raise();
}

} // namespace ColorMix::Painting
