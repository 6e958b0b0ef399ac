#include "minigames/water/slide/track/Chute.h"

#include "engine/draw/DrawList.h"

namespace Game::WaterSlide {

COMPONENT(Chute, Engine::Renderer)

namespace {

constexpr int piecesPerSection = 14; // of the curve: bends look round
constexpr float reach = 7;           // units from the middle within which all strips lie
constexpr float bleed = 1.f / 22;    // of a picture's width, at each end: its blurred edge is never seen
constexpr float nudge = 0.0005f;     // of the curve, to find where it points

Rect Around(Vec2 point) { return Rect::Between(point - Vec2(reach, reach), point + Vec2(reach, reach)); }

Vec2 Beside(const Chute::Point& from, const Chute::Point& to, float part, float across) {
    return Engine::Mix(from.at + from.left * across, to.at + to.left * across, part);
}

} // namespace

void Chute::OnCreated() {
    Renderer::OnCreated();
    const Ref<CubicBezierSpline> curve = Get<CubicBezierSpline>();
    const auto placeAt = [&](float t) {
        return Vec2(curve->GetPointInCurveWorldCoordinates(std::max(t, 0.f)));
    };
    const int pieces = int(curve->controlPoints.size() / 3) * piecesPerSection;

    bounds = Around(placeAt(0));
    for (int i = 0; i <= pieces; ++i) {
        const float t = float(i) / float(pieces);
        const Vec2 at = placeAt(t), along = (placeAt(t + nudge) - placeAt(t - nudge)).Normalized();
        const float walked = middle.empty() ? 0 : middle.back().walked + Distance(middle.back().at, at);
        middle.push_back({at, {-along.y, along.x}, walked});
        bounds = bounds.With(Around(at));
    }
    // Whole repeats, so that the next chute's pattern goes on where this one's ends.
    const float length = middle.back().walked;
    for (Strip& strip : strips) strip.period = length / std::max(std::round(length / strip.period), 1.f);

    leftWall->SetPoints(Wall(1));
    rightWall->SetPoints(Wall(-1));
}

std::vector<Vec2> Chute::Wall(float side) const {
    std::vector<Vec2> points;
    for (const Point& point : middle)
        points.push_back(transform->ToLocal(point.at + point.left * (side * width / 2)));
    return points;
}

void Chute::Draw(Engine::DrawList& list) {
    seen.clear();
    for (size_t i = 1; i < middle.size(); ++i)
        if (list.Sees(Around(middle[i].at))) seen.push_back(i);

    for (const Strip& strip : strips)
        for (const size_t i : seen) DrawPiece(list, strip, middle[i - 1], middle[i]);
}

void Chute::DrawPiece(Engine::DrawList& list, const Strip& strip, const Point& from, const Point& to) const {
    // Counted in repeats of the picture. A piece in which one ends and the next begins is cut there.
    const float flowed = float(std::fmod(Time::Now() * strip.flow, strip.period));
    const float first = (from.walked - flowed) / strip.period, last = (to.walked - flowed) / strip.period;
    const auto edge = [&](float count, float across) {
        return Beside(from, to, Engine::InverseLerp(first, last, count), across) + strip.shift;
    };

    for (float repeat = std::floor(first); repeat < last; ++repeat) {
        if (strip.upright) {
            if (repeat >= first) list.Add(*strip.picture, {.at = edge(repeat, strip.across.x)}, strip.color);
            continue;
        }
        const float begin = std::max(first, repeat), end = std::min(last, repeat + 1);
        const Vec2 beginEdge[]{edge(begin, strip.across.x), edge(begin, strip.across.y)};
        const Vec2 endEdge[]{edge(end, strip.across.x), edge(end, strip.across.y)};
        list.AddBand(strip.picture.Get(), {}, beginEdge, endEdge,
                     Engine::Mix(bleed, 1 - bleed, begin - repeat),
                     Engine::Mix(bleed, 1 - bleed, end - repeat), strip.color, strip.color);
    }
}

} // namespace Game::WaterSlide
