/*
 * Lays copies of one stamp along the finger's path. A move gives the stroke the new point and a
 * step that grows with the stamp, and `Draw` runs at each place it returns; a tap stamps only if
 * `HasAppeared` denies that anything is there yet. The end stops the looping sound and calls
 * `Dry`.
 */
#include "minigames/drawing_art/free_painting/strokes/PaintingSpray.h"

#include "foundation/pictures/SheetSprite.h"
#include "foundation/sounds/PlayEffect.h"

namespace FreePainting {

COMPONENT(PaintingSpray, PaintingInstrumentBase)

constexpr float growthPerSize = 0.1f; // of a stamp's scale
constexpr float widestStep = 0.25f;   // units between stamps of scale 1
constexpr int stampLayer = 1;
constexpr const char* spraySound = "SFX_spray_paint_loop";

void PaintingSpray::TouchHolder_OnMoved(Vec2 point) {
    for (const Vec2 place : stroke.MoveTo(point, widestStep * StampScale())) Draw(place);
    PlayEffect(spraySound);
}

void PaintingSpray::TouchHolder_OnTapped(Vec2 point) {
    if (!HasAppeared()) Draw(point);
}

void PaintingSpray::TouchHolder_OnEnded(Vec2) {
    KOZ::AudioControllerBase::StopSound(spraySound);
    Dry();
}

// Size 5 gives 1 + 5 * 0.1 = 1.5, and so a step of 0.25 * 1.5 = 0.375 units: larger stamps lie
// further apart.
float PaintingSpray::StampScale() const { return 1 + currentSize * growthPerSize; }

void PaintingSpray::Draw(Vec2 point) {
    if (!MarkAt(point)) return;
    const Ref<Object> stamp = CopyAt(*srcSprayObj, point, object);
    const auto picture = stamp->GetBelow<SheetSprite>();
    picture->color = color;
    picture->sheet = sheet;
    picture->SetOrder(sortingOrder);
    picture->object->layer = stampLayer;
    const float scale = StampScale();
    stamp->transform->SetScale({scale, scale, 0});
}

} // namespace FreePainting
