#include "engine/draw/Line.h"

#include "engine/draw/DrawList.h"
#include "engine/draw/DrawnPlace.h"
#include "engine/draw/Spread.h"

#include <numbers>

namespace Engine {

COMPONENT(Line, Renderer)

constexpr float sharpest = 0.35f;    // corners narrower than this are cut, or they would reach far out
constexpr float roundedFrom = 0.93f; // cosine of the bend from which a corner gets a joint
constexpr float tornFrom = 0.3f;     // and from which a repeated picture is cut, not drawn out to a spike
constexpr float mostTiles = 4000;    // a tiny picture on a long line must not stop the game

namespace {

/// A cut across the line, from its right to its left: the soft end, both full ones, the other soft one.
using Edge = std::array<Vec2, 4>;

/// It stands halfway between the directions before and after the point.
Edge EdgeAt(Vec2 point, Vec2 before, Vec2 after, float width, float soft) {
    const Vec2 along = (before + after).Normalized();
    const Vec2 side = Vec2(-along.y, along.x) / std::max(Dot(along, after), sharpest);
    const float inner = std::max((width - soft) / 2, 0.f);
    return {point - side * (inner + soft), point - side * inner, point + side * inner,
            point + side * (inner + soft)};
}

/// The line between two points.
struct Piece {
    Edge start, end;
    Color first, last;
};

/// `from` and `to` count pictures; the piece is cut wherever a new one begins.
void AddTiles(DrawList& list, const Sprite& sprite, const Matrix& place, const Piece& piece, float from,
              float to) {
    if (!(to > from)) return;
    for (float tile = std::floor(from); tile < to; ++tile) {
        const float low = std::max(from, tile), high = std::min(to, tile + 1);
        const float a = (low - from) / (to - from), b = (high - from) / (to - from);
        const Vec2 start[2]{Mix(piece.start[1], piece.end[1], a), Mix(piece.start[2], piece.end[2], a)};
        const Vec2 end[2]{Mix(piece.start[1], piece.end[1], b), Mix(piece.start[2], piece.end[2], b)};
        list.AddBand(&sprite, place, start, end, low - tile, high - tile, Mix(piece.first, piece.last, a),
                     Mix(piece.first, piece.last, b));
    }
}

void AddPlain(DrawList& list, const Matrix& place, const Piece& piece) {
    const auto& [start, end, first, last] = piece;
    list.AddBand(nullptr, place, &start[1], &end[1], 0, 1, first, last);
    const Color lower[4]{first.WithAlpha(0), last.WithAlpha(0), last, first};
    const Color upper[4]{first, last, last.WithAlpha(0), first.WithAlpha(0)};
    for (size_t side : {0u, 2u}) {
        const Vec2 shape[4]{start[side], end[side], end[side + 1], start[side + 1]};
        list.AddPlain(place, shape, side ? upper : lower);
    }
}

} // namespace

Rect Line::Bounds() const {
    if (points.empty()) return BoundsOf({}, transform->World());
    Rect box{points[0].x, points[0].y, 0, 0};
    for (Vec2 point : points) box = box.With({point.x, point.y, 0, 0});
    // What is threaded reaches beyond the ends as well, at any angle.
    const float reach = std::max(startWidth, endWidth) / 2 * (isThreaded ? std::numbers::sqrt2_v<float> : 1);
    return BoundsOf({box.x - reach, box.y - reach, box.width + 2 * reach, box.height + 2 * reach},
                    transform->World());
}

std::vector<Vec2> Line::Course() const {
    const float least = calm * std::max(startWidth, endWidth);
    std::vector<Vec2> course;
    for (Vec2 point : points)
        if (course.empty() || Distance(course.back(), point) > least) course.push_back(point);
    if (course.size() > 1 && Distance(course[course.size() - 2], points.back()) > 0)
        course.back() = points.back();
    return course;
}

void Line::Thread(DrawList& list, const std::vector<Vec2>& course, const std::vector<float>& walked) const {
    const float length = walked.back(), gap = std::max(tileLength, length / mostTiles);
    const Matrix place = DrawnPlace(*transform);
    Vec2 along(1, 0); // as near to upright as the line's way allows; none stands on its head
    size_t next = 1;
    for (float at = 0; at <= length; at += gap) {
        while (next + 1 < course.size() && walked[next] < at) ++next;
        Vec2 middle = course[0];
        if (next < course.size()) {
            const float step = walked[next] - walked[next - 1];
            const Vec2 way = (course[next] - course[next - 1]) / step;
            along = Dot(way, along) < 0 ? way * -1 : way;
            middle = course[next - 1] + way * (at - walked[next - 1]);
        }
        const float part = length > 0 ? at / length : 0, width = Mix(startWidth, endWidth, part);
        const Matrix turned{along, Vec2(-along.y, along.x), {0, 0, 1}, middle};
        list.AddStretched(*sprite, place * turned, {-tileLength / 2, -width / 2, tileLength, width},
                          Spread(colors, part, Color()));
    }
}

void Line::Draw(DrawList& list) {
    const std::vector<Vec2> course = Course();
    if (course.empty()) return;
    std::vector<Vec2> ways;       // from each point to the next
    std::vector<float> walked{0}; // up to each point
    for (size_t i = 1; i < course.size(); ++i) {
        const float step = Distance(course[i - 1], course[i]);
        ways.push_back((course[i] - course[i - 1]) / step);
        walked.push_back(walked.back() + step);
    }
    if (isThreaded && sprite && tileLength > 0) return Thread(list, course, walked);
    const float length = walked.back();
    const Matrix place = DrawnPlace(*transform);
    auto partAt = [&](size_t i) { return length > 0 ? walked[i] / length : 0; };
    auto widthAt = [&](size_t i) { return Mix(startWidth, endWidth, partAt(i)); };
    auto colorAt = [&](size_t i) { return Spread(colors, partAt(i), Color()); };
    // There the pieces end square.
    auto isBreak = [&](size_t i) {
        if (i == 0 || i == ways.size()) return true;
        const float bend = Dot(ways[i - 1], ways[i]);
        return joint ? bend < roundedFrom : tileLength > 0 && bend < tornFrom;
    };

    for (size_t i = 0; joint && i < course.size(); ++i) {
        if (!isBreak(i)) continue;
        const float width = widthAt(i);
        const Rect box{course[i].x - width / 2, course[i].y - width / 2, width, width};
        list.AddStretched(*joint, place, box, colorAt(i));
    }

    // A plain line fades out within a pixel on either side.
    const float soft = sprite ? 0 : 1 / std::max(list.PixelsPerUnit() * place.up.Length(), 1e-3f);
    const float tiles = tileLength > 0 ? std::min(length / tileLength, mostTiles) : 1;
    for (size_t i = 0; i < ways.size(); ++i) {
        const Vec2 before = isBreak(i) ? ways[i] : ways[i - 1],
                   after = isBreak(i + 1) ? ways[i] : ways[i + 1];
        const Piece piece{EdgeAt(course[i], before, ways[i], widthAt(i), soft),
                          EdgeAt(course[i + 1], ways[i], after, widthAt(i + 1), soft), colorAt(i),
                          colorAt(i + 1)};
        if (sprite)
            AddTiles(list, *sprite, place, piece, partAt(i) * tiles, partAt(i + 1) * tiles);
        else
            AddPlain(list, place, piece);
    }
}

} // namespace Engine
