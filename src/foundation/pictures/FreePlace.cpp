#include "foundation/pictures/FreePlace.h"

constexpr int tries = 9;       // places in a row, and rows
constexpr int triesInRow = 48; // on the ground, which is packed well
// Parts of another thing that may be hidden: nobody minds, and what is left still shows what it is.
constexpr float hardlyHidden = 0.2f, mostHidden = 0.4f;

static float SharedArea(const Rect& one, const Rect& other) {
    const float width = std::min(one.Max().x, other.Max().x) - std::max(one.x, other.x);
    const float height = std::min(one.Max().y, other.Max().y) - std::max(one.y, other.y);
    return std::max(width, 0.f) * std::max(height, 0.f);
}

/// Of each other thing the area that would be hidden; the larger that is a part of it, the worse.
static float CoveredBy(const Rect& thing, const std::vector<Rect>& others) {
    float covered = 0;
    for (const Rect& other : others) {
        const float hidden = SharedArea(thing, other);
        covered += hidden * (0.5f + hidden / (other.width * other.height));
    }
    return covered;
}

/// The largest part that any other thing would lose; what is hardly hidden makes no difference.
static float HiddenPart(const Rect& thing, const std::vector<Rect>& others) {
    float most = hardlyHidden;
    for (const Rect& other : others)
        most = std::max(most, SharedArea(thing, other) / (other.width * other.height));
    return most;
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

/// With its lower edge at that height.
static std::optional<Vec2> FindPlaceInRow(const Rect& ground, float height, Vec2 size, float wish,
                                          const std::vector<Rect>& others) {
    std::pair least(mostHidden, std::numeric_limits<float>::max());
    std::optional<Vec2> best;
    for (int i = 0; i <= triesInRow; ++i) {
        const float x = ground.x + (ground.width - size.x) * float(i) / triesInRow;
        const Rect thing{x, height, size.x, size.y};
        const std::pair cost(HiddenPart(thing, others), std::abs(thing.Center().x - wish));
        if (cost >= least) continue;
        least = cost;
        best = thing.Center();
    }
    return best;
}

std::optional<Vec2> FindStandingPlace(const Rect& ground, Vec2 size, float wish,
                                      const std::vector<Rect>& others) {
    const auto inFront = FindPlaceInRow(ground, ground.y, size, wish, others);
    return inFront ? inFront : FindPlaceInRow(ground, ground.Max().y, size, wish, others);
}

bool HardlyHides(const Rect& thing, const std::vector<Rect>& others) {
    return HiddenPart(thing, others) <= hardlyHidden;
}
