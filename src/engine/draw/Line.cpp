#include "engine/draw/Line.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(Line, Renderer)

constexpr float sharpest = 0.35f; // corners narrower than this are cut, or they would reach far out

Rect Line::Bounds() const {
    if (points.empty()) return BoundsOf({}, transform->World());
    Rect box{points[0].x, points[0].y, 0, 0};
    for (Vec2 point : points) box = box.With({point.x, point.y, 0, 0});
    const float reach = std::max(startWidth, endWidth) / 2;
    return BoundsOf({box.x - reach, box.y - reach, box.width + 2 * reach, box.height + 2 * reach},
                    transform->World());
}

void Line::Draw(DrawList& list) {
    float length = 0;
    for (size_t i = 1; i < points.size(); ++i) length += Distance(points[i - 1], points[i]);
    if (length <= 0) return;
    const Matrix place = DrawnPlace(*transform);
    auto colorAt = [&](float part) {
        if (colors.empty()) return Color();
        const float at = part * float(colors.size() - 1);
        const size_t index = std::min(size_t(at), colors.size() - 1);
        return Mix(colors[index], colors[std::min(index + 1, colors.size() - 1)], at - float(index));
    };
    // The edge at a point runs halfway between the directions before and after it.
    auto edgeAt = [&](size_t i, Vec2 before, Vec2 after, float part, Vec2 edge[2]) {
        const Vec2 along = (before + after).Normalized();
        const Vec2 side{-along.y, along.x};
        const float grow = 1 / std::max(Dot(along, after), sharpest);
        const Vec2 reach = side * (Mix(startWidth, endWidth, part) / 2 * grow);
        edge[0] = points[i] - reach;
        edge[1] = points[i] + reach;
    };
    Vec2 direction, start[2], end[2];
    float walked = 0;
    for (size_t i = 0; i + 1 < points.size(); ++i) {
        const float step = Distance(points[i], points[i + 1]);
        if (step <= 0) continue;
        const Vec2 now = (points[i + 1] - points[i]) / step;
        if (walked == 0) edgeAt(i, now, now, 0, start);
        size_t next = i + 2;
        while (next < points.size() && points[next] == points[i + 1]) ++next;
        direction = next < points.size() ? (points[next] - points[i + 1]).Normalized() : now;
        const float from = walked / length, to = (walked += step) / length;
        edgeAt(i + 1, now, direction, to, end);
        list.AddBand(sprite.Get(), place, start, end, from, to, colorAt(from), colorAt(to));
        std::copy_n(end, 2, start);
    }
}

} // namespace Engine
