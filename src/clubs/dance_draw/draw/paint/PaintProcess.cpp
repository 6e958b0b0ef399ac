#include "clubs/dance_draw/draw/paint/PaintProcess.h"

#include "foundation/world/FingerInWorld.h"

namespace Location::DrawClub {

constexpr int brushRadius = 20;   // pixels
constexpr float tipOffset = 0.8f; // units to the right of the finger, which would cover the paint

void PaintingProcessVariant::Init(Ref<Transform>, PaintingTexture& texture) {
    paintingTexture = &texture;
    texture.finishPaintPercent = false;
    texture.currentResultPixels = 0;
    texture.radius = brushRadius;
    mainCamera = Engine::Camera::Main();
}

void PaintingProcessVariant::Process() {
    const Vec2 tip = FingerInWorld(*mainCamera) + Vec2{tipOffset, 0};
    for (const Vec2 place : stroke.MoveTo(tip, brushStep)) Process(place);
}

} // namespace Location::DrawClub
