#include "engine/draw/SpriteRenderer.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(SpriteRenderer, Renderer, SetSprite, SetColor)
COMPONENT(SpriteMask, Renderer)

Rect BoundsOf(const Rect& local, const Matrix& place) {
    const Vec3 corner = place * Vec3(local.Min()), along = place.right * local.width,
               upwards = place.up * local.height;
    const Vec2 low{corner.x + std::min(along.x, 0.f) + std::min(upwards.x, 0.f),
                   corner.y + std::min(along.y, 0.f) + std::min(upwards.y, 0.f)};
    return {low.x, low.y, std::abs(along.x) + std::abs(upwards.x), std::abs(along.y) + std::abs(upwards.y)};
}

Rect SpriteRenderer::LocalBounds() const {
    if (!sprite) return {};
    Rect bounds = sprite->Bounds();
    if (mode != Mode::Simple) {
        const Vec2 grow{size.x >= 0 ? size.x / bounds.width : 1, size.y >= 0 ? size.y / bounds.height : 1};
        bounds = {bounds.x * grow.x, bounds.y * grow.y, bounds.width * grow.x, bounds.height * grow.y};
    }
    if (mirrored) bounds.x = -bounds.x - bounds.width;
    if (upsideDown) bounds.y = -bounds.y - bounds.height;
    return bounds;
}

Rect SpriteRenderer::Bounds() const { return BoundsOf(LocalBounds(), transform->World()); }

void SpriteRenderer::Draw(DrawList& list) {
    const Sprite* shown = sprite.Get();
    const Color both = color * tint;
    if (!shown || both.a <= 0) return;
    Matrix place = DrawnPlace(*transform);
    if (mode == Mode::Simple && !mirrored && !upsideDown) return list.Add(*shown, place, both);
    Rect box = LocalBounds();
    if (mirrored) {
        place.right = -place.right;
        box.x = -box.x - box.width;
    }
    if (upsideDown) {
        place.up = -place.up;
        box.y = -box.y - box.height;
    }
    switch (mode) {
    case Mode::Simple:
        return list.AddStretched(*shown, place, box, both);
    case Mode::Sliced:
        return list.AddSliced(*shown, place, box, both);
    case Mode::Tiled:
        return list.AddTiled(*shown, place, box, both);
    }
}

SpriteMask::SpriteMask() { isMask = true; }

Rect SpriteMask::Bounds() const { return sprite ? BoundsOf(sprite->Bounds(), transform->World()) : Rect(); }

void SpriteMask::Draw(DrawList& list) {
    if (const Sprite* shown = sprite.Get())
        list.Add(*shown, DrawnPlace(*transform), Color().WithAlpha(std::max(solidFrom, 0.01f)));
}

} // namespace Engine
