#include "foundation/pictures/FreePlace.h"

constexpr int tries = 9; // places in a row, and rows

/// Of each other thing the area that would be hidden; the larger that is a part of it, the worse.
static float CoveredBy(const Rect& thing, const std::vector<Rect>& others) {
    float covered = 0;
    for (const Rect& other : others) {
        if (!other.Overlaps(thing)) continue;
        const Vec2 low{std::max(thing.x, other.x), std::max(thing.y, other.y)};
        const Vec2 high{std::min(thing.Max().x, other.Max().x), std::min(thing.Max().y, other.Max().y)};
        const float hidden = (high.x - low.x) * (high.y - low.y);
        covered += hidden * (0.5f + hidden / (other.width * other.height));
    }
    return covered;
}

static float DistanceTo(Vec2 place, const std::vector<Rect>& others) {
    float nearest = std::numeric_limits<float>::max();
    for (const Rect& other : others) nearest = std::min(nearest, Engine::Distance(place, other.Center()));
    return nearest;
}

Vec2 FindFreePlace(const Rect& sheet, Vec2 size, Vec2 wish, const std::vector<Rect>& others) {
    const Vec2 middle = sheet.Center();
    const Vec2 reach{std::max(sheet.width - size.x, 0.f) / 2, std::max(sheet.height - size.y, 0.f) / 2};
    const auto covered = [&](Vec2 place) {
        return CoveredBy({place.x - size.x / 2, place.y - size.y / 2, size.x, size.y}, others);
    };
    Vec2 best{std::clamp(wish.x, middle.x - reach.x, middle.x + reach.x),
              std::clamp(wish.y, middle.y - reach.y, middle.y + reach.y)};
    std::pair least(covered(best), 0.f);
    if (least.first == 0) return best;
    for (int row = 0; row < tries; ++row)
        for (int column = 0; column < tries; ++column) {
            const Vec2 part = Vec2(float(column), float(row)) * (2.f / (tries - 1)) - Vec2(1, 1);
            const Vec2 place = middle + Vec2(reach.x * part.x, reach.y * part.y);
            const std::pair cost(covered(place), -DistanceTo(place, others));
            if (cost >= least) continue;
            least = cost;
            best = place;
        }
    return best;
}
