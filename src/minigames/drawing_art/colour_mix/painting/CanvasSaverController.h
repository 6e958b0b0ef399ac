#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/SpriteRenderer.h"

namespace ColorMix::Painting {

/// Makes a photo of the paper with all its dabs, which is the paper from then on.
class CanvasSaverController : public Component {
public:
    /// Where no picture can be taken, the paper stays as it is.
    void SaveCanvas();

    // ---- its steps ----

    void SetCameraOnCanvasPosition();
    void SetCanvasCameraSize() { renderCamera->halfHeight = paintingCanvas->sprite->Size().y / 2; }
    void Save();
    void BackCameraSize() { renderCamera->halfHeight = startCameraSize; }
    void BackCameraPosition() { renderCamera->transform->SetPosition(startCameraPosition); }

    void OnStarted() override;

private:
    Vec3 startCameraPosition;
    float startCameraSize = 0;

    Ref<Engine::SpriteRenderer> paintingCanvas; ///< not scaled, with its pivot in the middle
    Ref<Engine::Camera> renderCamera;           ///< sees only paper and dabs, and clears to a solid colour
    FIELDS(paintingCanvas, renderCamera)
};

} // namespace ColorMix::Painting
