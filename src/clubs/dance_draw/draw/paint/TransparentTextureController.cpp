#include "clubs/dance_draw/draw/paint/TransparentTextureController.h"

namespace Location::DrawClub {

COMPONENT(TransparentTextureController, Component, StartTextureToTransparent, SetTextureFromSprite,
          SetStartSprite)

void TransparentTextureController::OnStarted() {
    PaintingTexture& painting = *mainPaintingTextureController;
    if (restartFromSpriteFromStart) painting.SetTextureFromSprite(startSprite);
    if (createColorsMasFromStart) painting.SetColorMasParametrs(nullptr, true);
    if (transparentFromStart) painting.SetTextureTransparent();
}

void TransparentTextureController::StartTextureToTransparent() {
    PaintingTexture& painting = *mainPaintingTextureController;
    if (!createColorsMasFromStart) painting.SetColorMasParametrs(nullptr, true);
    if (!transparentFromStart) painting.SetTextureTransparent();
    painting.StartTexture();
}

void TransparentTextureController::RestartTextute(Ref<Sprite> imageToCompare, bool toCountResultPixels) {
    PaintingTexture& painting = *mainPaintingTextureController;
    painting.ResetCountPixels();
    painting.SetColorMasParametrs(imageToCompare, toCountResultPixels);
    painting.CreateNewTexture();
    painting.StartTexture();
}

void TransparentTextureController::RestartTextuteWithColorChanging(Ref<Sprite> imageToCompare,
                                                                   Color changeColorTo) {
    PaintingTexture& painting = *mainPaintingTextureController;
    painting.ResetCountPixels();
    painting.CreateNewTexture(imageToCompare); // first, so that a picture of any size fits
    painting.FillMasParametrsByColor(imageToCompare, changeColorTo);
    painting.StartTexture();
}

} // namespace Location::DrawClub
