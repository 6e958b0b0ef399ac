#include "minigames/drawing_art/free_painting/strokes/PaintingSpray.h"

#include "engine/draw/SpriteRenderer.h"
#include "foundation/sounds/PlayEffect.h"

namespace FreePainting {

COMPONENT(PaintingSpray, PaintingInstrumentBase)

constexpr float growthPerSize = 0.1f; // of a stamp's scale
constexpr int stampLayer = 1;
constexpr const char* spraySound = "SFX_spray_paint_loop";

void PaintingSpray::TouchHolder_OnMoved(Vec2 point) {
    Draw(point);
    PlayEffect(spraySound);
}

void PaintingSpray::TouchHolder_OnTapped(Vec2 point) {
    if (!HasAppeared()) Draw(point);
}

void PaintingSpray::TouchHolder_OnEnded(Vec2) {
    KOZ::AudioControllerBase::StopSound(spraySound);
    Dry();
}

void PaintingSpray::Draw(Vec2 point) {
    if (!MarkAt(point)) return;
    const Ref<Object> stamp = CopyAt(*srcSprayObj, point, object);
    const auto picture = stamp->GetBelow<Engine::SpriteRenderer>();
    picture->color = color;
    picture->SetOrder(sortingOrder);
    picture->object->layer = stampLayer;
    const float scale = 1 + currentSize * growthPerSize;
    stamp->transform->SetScale({scale, scale, 0});
}

} // namespace FreePainting
