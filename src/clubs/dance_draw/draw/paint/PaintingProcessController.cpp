#include "clubs/dance_draw/draw/paint/PaintingProcessController.h"

#include "engine/input/Fingers.h"

namespace Location::DrawClub {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(PaintingProcessController, Component, InitProcess, FinishProcess, ResetProcess)

void PaintingProcessController::InitProcess() {
    if (std::exchange(processInitialized, true)) return;
    printScreenSaverController->ScreenshotProcess();
    const Ref<Engine::Sprite> shot = printScreenSaverController->GetSavedSprite();
    process = std::make_unique<PaintingProcessVariant>();
    process->Init(nullptr, *targetPaintingTexture);
    transparentTextureController->RestartTextute(shot, true);
    if (!shot) return;
    shot->GetTexture()->Release(); // a child may arrange a hundred still lifes in one visit
    Resources::Free(*shot);
}

void PaintingProcessController::Paint(std::optional<Vec2> at) {
    const bool wasFinished = targetPaintingTexture->finishPaintPercent;
    at ? process->Process(*at) : process->Process();
    if (!wasFinished && targetPaintingTexture->finishPaintPercent) onFinished.Raise();
}

void PaintingProcessController::DollPaintingProcess(Vec2 pos) {
    if (process) Paint(pos);
}

void PaintingProcessController::OnLateFrame() {
    if (!process) return;
    if (CanPaint && FirstFinger::IsHeld() && Engine::Fingers::Acting().size() <= 1)
        Paint();
    else
        process->LiftBrush(); // the next finger comes down elsewhere
}

} // namespace Location::DrawClub
