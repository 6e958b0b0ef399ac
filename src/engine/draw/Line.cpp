#include "engine/draw/Line.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/draw/Spread.h"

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
    // A plain line fades out within a pixel on either side.
    const float soft = sprite ? 0 : 1 / std::max(list.PixelsPerUnit() * place.up.Length(), 1e-3f);
    // The edge at a point stands halfway between the directions before and after it: its soft, then its full
    // ends.
    auto edgeAt = [&](size_t i, Vec2 before, Vec2 after, float part, std::array<Vec2, 4>& edge) {
        const Vec2 along = (before + after).Normalized();
        const Vec2 side = Vec2(-along.y, along.x) / std::max(Dot(along, after), sharpest);
        const float half = Mix(startWidth, endWidth, part) / 2, inner = std::max(half - soft / 2, 0.f);
        edge = {points[i] - side * (inner + soft), points[i] - side * inner, points[i] + side * inner,
                points[i] + side * (inner + soft)};
    };
    std::array<Vec2, 4> start, end;
    float walked = 0;
    for (size_t i = 0; i + 1 < points.size(); ++i) {
        const float step = Distance(points[i], points[i + 1]);
        if (step <= 0) continue;
        const Vec2 now = (points[i + 1] - points[i]) / step;
        if (walked == 0) edgeAt(i, now, now, 0, start);
        size_t next = i + 2;
        while (next < points.size() && points[next] == points[i + 1]) ++next;
        const float from = walked / length, to = (walked += step) / length;
        edgeAt(i + 1, now, next < points.size() ? (points[next] - points[i + 1]).Normalized() : now, to, end);
        const Color first = Spread(colors, from, Color()), last = Spread(colors, to, Color());
        list.AddBand(sprite.Get(), place, &start[1], &end[1], from, to, first, last);
        if (soft > 0)
            for (int side : {0, 2}) {
                const Vec2 shape[4]{start[size_t(side)], end[size_t(side)], end[size_t(side + 1)],
                                    start[size_t(side + 1)]};
                const Color lower[4]{first.WithAlpha(0), last.WithAlpha(0), last, first},
                    upper[4]{first, last, last.WithAlpha(0), first.WithAlpha(0)};
                list.AddPlain(place, shape, side ? upper : lower);
            }
        start = end;
    }
}

} // namespace Engine
