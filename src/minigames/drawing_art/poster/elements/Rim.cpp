#include "minigames/drawing_art/poster/elements/Rim.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Game::Poster {

COMPONENT(Rim, SheetSprite)

constexpr int copies = 16; // around it

void Rim::DrawWhole(Engine::DrawList& list) {
    if (!sprite || color.a <= 0) return;
    const Engine::Matrix middle = Engine::DrawnPlace(*transform);
    for (int i = 0; i < copies; ++i) {
        const float angle = 2 * Engine::pi * float(i) / copies;
        Engine::Matrix place = middle;
        place.at = place.at + Vec3(std::cos(angle), std::sin(angle), 0) * width;
        list.Add(*sprite, place, color * tint);
    }
}

Rect Rim::Bounds() const {
    const Rect inner = SpriteRenderer::Bounds();
    return {inner.x - width, inner.y - width, inner.width + 2 * width, inner.height + 2 * width};
}

} // namespace Game::Poster
