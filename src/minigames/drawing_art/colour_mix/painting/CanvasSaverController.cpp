#include "minigames/drawing_art/colour_mix/painting/CanvasSaverController.h"

#include "foundation/pictures/DrawnPicture.h"

namespace ColorMix::Painting {

using Engine::Sprite;

COMPONENT(CanvasSaverController, Component, SaveCanvas)

void CanvasSaverController::OnStarted() {
    startCameraPosition = renderCamera->transform->Position();
    startCameraSize = renderCamera->halfHeight;
}

void CanvasSaverController::SaveCanvas() {
    SetCameraOnCanvasPosition();
    SetCanvasCameraSize();
    Save();
    BackCameraSize();
    BackCameraPosition();
}

void CanvasSaverController::SetCameraOnCanvasPosition() {
    const Vec2 middle = paintingCanvas->transform->Position();
    renderCamera->transform->SetPosition({middle, renderCamera->transform->Position().z});
}

void CanvasSaverController::Save() {
    const Ref<Sprite> old = paintingCanvas->sprite;
    const Vec2 size = old->PixelSize();
    const auto photo = TakeDrawnPicture(*renderCamera, size);
    if (!photo) return;

    paintingCanvas->sprite = Sprite::New(photo, {0, 0, size.x, size.y}, {0.5f, 0.5f}, old->PixelsPerUnit());
    // The blank sheet is baked and has no texture; earlier photos would pile up until the scene ends.
    if (const auto earlier = old->GetTexture()) {
        earlier->Release();
        Resources::Free(*old);
    }
}

} // namespace ColorMix::Painting
