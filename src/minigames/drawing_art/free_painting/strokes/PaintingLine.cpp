/*
 * Draws a stroke as a curve through points. Draw adds a child object for each accepted point and
 * rebuilds the line at once; touch events lead there, or OnFrame when the stroke follows the
 * finger by itself. A stroke led by touch events ends in Dry, as an imprint.
 */
#include "minigames/drawing_art/free_painting/strokes/PaintingLine.h"

#include "engine/input/Fingers.h"
#include "foundation/sounds/PlayEffect.h"
#include "foundation/world/FingerInWorld.h"
#include "foundation/world/PointerSystem.h"

namespace FreePainting {

COMPONENT(PaintingLine, PaintingInstrumentBase)
COMPONENT(PaintingTiledLine, PaintingLine)

constexpr float widthPerSize = 0.1f; // units
constexpr const char* drawingSound = "SFX_drawing_loop";

void PaintingLine::OnCreated() {
    mainCamera = Engine::Camera::Main();
    curvedLineRenderer = Get<CurvedLineRenderer>();
    lineRenderer = Get<SheetLine>();
    curvedLineRenderer->Clear();
}

void PaintingLine::OnFrame() {
    if (isInternalInput && Engine::FirstFinger::IsHeld() &&
        !Game::Scripts::Utils::PointerUtils::IsPointerOverUIObject())
        Draw(FingerInWorld(*mainCamera));
}

void PaintingLine::TouchHolder_OnMoved(Vec2 point) {
    Draw(point);
    PlayEffect(drawingSound);
}

void PaintingLine::TouchHolder_OnTapped(Vec2 point) {
    // After a movement the stroke has its marks; a mere tap still needs one.
    if (!HasAppeared()) Draw(point);
}

void PaintingLine::TouchHolder_OnEnded(Vec2) {
    KOZ::AudioControllerBase::StopSound(drawingSound);
    // The sound stops in either case, but a stroke with its own input goes on and is not dried.
    if (isInternalInput) return;
    Dry();
    // Dry has destroyed the point objects, so this renderer must not work with them again.
    curvedLineRenderer->SetEnabled(false);
}

void PaintingLine::SetColor(Color to) {
    color = to;
    lineRenderer->colors = {to.WithAlpha(1)};
}

void PaintingLine::SetSize(float size) {
    currentSize = size;
    curvedLineRenderer->lineWidth = size * widthPerSize;
}

void PaintingLine::Draw(Vec2 point) {
    if (!MarkAt(point)) return;
    const auto mark = Object::New<CurvedLinePoint>(Text("Point [", ++counter, "]"), object);
    mark->transform->SetPosition(point);
    curvedLineRenderer->AddManualPoint(*mark);
    curvedLineRenderer->SetPointsToLine(); // now, or the stroke lags a frame behind the finger
}

void PaintingTiledLine::SetSize(float size) {
    PaintingLine::SetSize(size);
    // Comes after the base call, which sets the width: size 5 gives 0.5 units, and so tiles 0.5
    // long.
    lineRenderer->tileLength = curvedLineRenderer->lineWidth;
}

} // namespace FreePainting
