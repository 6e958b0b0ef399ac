#pragma once

#include "clubs/dance_draw/draw/paint/PaintingTexture.h"

namespace Location::DrawClub {

/// Prepares a PaintingTexture at the start, and again for each new picture to reveal.
class TransparentTextureController : public Component {
public:
    using Sprite = Engine::Sprite;

    /// Makes up for what the start has left out: it is clear, and its own picture is the one to reveal.
    void StartTextureToTransparent();
    /// What is painted stays; stamps reveal this from now on.
    void RestartTextute(Ref<Sprite> imageToCompare, bool toCountResultPixels = true);
    /// The same, but it shows that picture at once.
    void RestartTextuteWithColorChanging(Ref<Sprite> imageToCompare, Color changeColorTo);
    void SetTextureFromSprite(Ref<Sprite> sprite) {
        mainPaintingTextureController->SetTextureFromSprite(sprite);
    }
    Ref<PaintingTexture> GetPaintingTexture() const { return mainPaintingTextureController; }
    void SetStartSprite(Ref<Sprite> sprite) { startSprite = sprite; }

protected:
    void OnStarted() override;

private:
    Ref<Sprite> startSprite;
    Ref<PaintingTexture> mainPaintingTextureController;
    bool restartFromSpriteFromStart = false; ///< it takes the pixels of `startSprite`,
    bool createColorsMasFromStart = false;   ///< keeps what it shows as the picture to reveal,
    bool transparentFromStart = false;       ///< and is cleared
    FIELDS(startSprite, mainPaintingTextureController, restartFromSpriteFromStart, createColorsMasFromStart,
           transparentFromStart)
};

} // namespace Location::DrawClub
