#include "metagame/tutorials/Spotlight.h"

#include "engine/draw/DrawList.h"

namespace Game::Tutorial {

COMPONENT(Spotlight, Engine::Graphic)

constexpr int sectors = 64;   // no corner of the oval can be seen
constexpr int softRings = 6;  // the edge sets in along a curve of so many straight pieces
constexpr float reach = 6000; // units; beyond every screen, also from a hole that is out of view

Rect Spotlight::Painted(const Rect& area) const {
    return Engine::Edges{reach, reach, reach, reach}.Grow(area);
}

Rect Spotlight::Bounds() const {
    return Engine::BoundsOf(Painted(GetRectangle().Area()), transform->World());
}

void Spotlight::Paint(Engine::DrawList& list, const Engine::Matrix& place, const Rect& area, Color shown) {
    struct Ring {
        Vec2 radius;
        Color color;
    };
    auto ring = [&](float beyond, float strength) {
        return Ring{{area.width / 2 + beyond, area.height / 2 + beyond},
                    {shown.r, shown.g, shown.b, shown.a * strength}};
    };
    std::array<Ring, softRings + 2> rings;
    for (size_t i = 0; i <= softRings; ++i) {
        const float part = float(i) / softRings;
        rings[i] = ring(softness * part, part * part * (3 - 2 * part));
    }
    rings.back() = ring(reach, 1);

    auto direction = [](int sector) {
        const float angle = 2 * Engine::pi * float(sector % sectors) / sectors;
        return Vec2(std::cos(angle), std::sin(angle));
    };
    const Vec2 middle = area.Center();
    for (int sector = 0; sector < sectors; ++sector) {
        const Vec2 from = direction(sector), to = direction(sector + 1);
        for (size_t i = 1; i < rings.size(); ++i) {
            const Ring &inner = rings[i - 1], &outer = rings[i];
            const Vec2 corners[] = {middle + from * inner.radius, middle + from * outer.radius,
                                    middle + to * outer.radius, middle + to * inner.radius};
            const Color colors[] = {inner.color, outer.color, outer.color, inner.color};
            list.AddPlain(place, corners, colors);
        }
    }
}

} // namespace Game::Tutorial
