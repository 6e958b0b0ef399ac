#pragma once

#include "clubs/dance_draw/draw/paint/PaintProcess.h"
#include "clubs/dance_draw/draw/paint/TransparentTextureController.h"
#include "foundation/pictures/PrintScreenSaverController.h"

namespace Location::DrawClub {

/// Photographs the still life, and lets a finger or the doll's brush reveal that on the canvas.
class PaintingProcessController : public Component {
public:
    bool CanPaint = false; ///< a finger drags the player's brush
    Event<> onFinished;    ///< the last stroke has revealed the whole picture

    /// Before either brush paints. The photograph is taken anew only after `ResetProcess`.
    void InitProcess();
    void FinishProcess() { CanPaint = false; }
    void ResetProcess() { processInitialized = false; }
    void DollPaintingProcess(Vec2 pos);
    /// The whole picture is there: a brush changes nothing until something else stands on the table.
    bool IsFinished() const { return processInitialized && targetPaintingTexture->finishPaintPercent; }

protected:
    /// After the brush has moved.
    void OnLateFrame() override;

private:
    /// At a point of the world, or at the finger.
    void Paint(std::optional<Vec2> at = {});

    Ref<PrintScreenSaverController> printScreenSaverController; ///< its size is that of the canvas
    Ref<TransparentTextureController> transparentTextureController;
    Ref<PaintingTexture> targetPaintingTexture;
    FIELDS(printScreenSaverController, transparentTextureController, targetPaintingTexture, onFinished)

    bool processInitialized = false;
    std::unique_ptr<IPaintProcess> process;
};

} // namespace Location::DrawClub
