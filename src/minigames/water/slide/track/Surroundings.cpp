#include "minigames/water/slide/track/Surroundings.h"

#include "engine/draw/DrawList.h"

namespace Game::WaterSlide {

COMPONENT(Surroundings, Engine::Renderer)

constexpr float everywhere = 10000; // units; further than any track goes

Rect Surroundings::Bounds() const {
    return Rect::Between({-everywhere, -everywhere}, {everywhere, everywhere});
}

void Surroundings::Draw(Engine::DrawList& list) {
    const Rect view = list.View();
    const Vec2 low = view.Min(), high = view.Max();
    const Vec2 corners[]{low, {high.x, low.y}, high, {low.x, high.y}};
    const Color colors[]{bottom, bottom, top, top};
    list.AddPlain({}, corners, colors);

    for (const Pattern& pattern : patterns) {
        const Vec2 size = pattern.picture->Size() * pattern.scale;
        const Vec2 origin = view.Center() * pattern.distance + pattern.drift * float(Time::Now());
        const Vec2 first =
            origin +
            Vec2(std::floor((low.x - origin.x) / size.x), std::floor((low.y - origin.y) / size.y)) * size;
        for (float y = first.y; y < high.y; y += size.y)
            for (float x = first.x; x < high.x; x += size.x)
                list.AddStretched(*pattern.picture, {}, {x, y, size.x, size.y}, pattern.color);
    }
}

} // namespace Game::WaterSlide
