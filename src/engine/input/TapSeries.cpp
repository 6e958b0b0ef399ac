#include "engine/input/TapSeries.h"

#include "engine/Engine.h"
#include "engine/device/Screen.h"

namespace Engine {

constexpr float wander = 5;        // mm from the first tap to the others
constexpr float longestReach = 40; // mm from a button's middle to its corners; a panel reaches farther
constexpr float exact = 0.5f;      // mm
constexpr double pause = 1.1;      // s without a touch; then a tap means what is there now
constexpr double patience = 9;     // s for which who taps without any pause is refused
constexpr double never = -1e9;
constexpr Vec2 nowhere{1e6f, 0}; // in pixels

static struct {
    int number = 0;
    Vec2 place, latest;
    double touched = never, meant = never; // when one of its places was touched last, and when a tap counted
    bool isFirst = true;                   // the latest tap began it
    bool isBeside = false;                 // the latest tap is elsewhere on the button
    Vec2 before = nowhere;                 // where the button had been tapped until then; it counts, too
    Rect button;                           // that the first tap met; empty when that was none
    std::vector<Ref<Tracked>> things;      // which that one met
    std::vector<Ref<Object>> neighbours;   // of those; a thing may be there often
} series;

static float Pixels(float millimetres) { return millimetres * Screen::pixelsPerMillimetre; }

static void Begin(Vec2 place) { series = {series.number + 1, place, place, Time::Seen(), Time::Seen()}; }

static bool IsClose(Vec2 a, Vec2 b) { return Distance(a, b) <= Pixels(wander); }

static void Touch(Vec2 place) {
    if (IsClose(place, series.place) || IsClose(place, series.before)) series.touched = Time::Seen();
}

/// Around the thing at the first tap; empty when that is larger than a button.
static Rect ButtonAround(const Ref<Object>& thing, const TapSeries::ThingAt& thingAt) {
    Rect button{series.place.x, series.place.y};
    for (const Vec2 way : {Vec2{-1, 0}, Vec2{1, 0}, Vec2{0, -1}, Vec2{0, 1}}) {
        float in = 0, out = 2 * longestReach; // its edge lies between them
        while (out - in > exact) {
            const float middle = (in + out) / 2;
            (thingAt(series.place + way * Pixels(middle)) == thing ? in : out) = middle;
        }
        button = button.With(Rect::Between(series.place, series.place + way * Pixels(out)));
    }
    return button.Size().Length() / 2 > Pixels(longestReach) ? Rect() : button;
}

bool TapSeries::Means(const Ref<Tracked>& thing) {
    if (!thing) return false;
    if (series.isFirst) series.things.push_back(thing);
    const bool isMeant = std::ranges::find(series.things, thing) != series.things.end();
    if (isMeant) series.meant = Time::Seen();
    return isMeant;
}

/// `first` is what is now at the first tap's place.
static bool StandsBesideTheFirst(const Ref<Object>& thing, const Ref<Object>& first) {
    if (!TapSeries::Means(first)) return false;
    const bool isNeighbour = std::ranges::find(series.neighbours, thing) != series.neighbours.end();
    return series.isBeside || (isNeighbour && !thing->IsBelow(*first));
}

bool TapSeries::Means(const Ref<Object>& thing, const ThingAt& thingAt) {
    if (!thing) return false;
    if (series.isFirst) {
        for (int i = 0; i < 25; ++i)
            series.neighbours.push_back(
                thingAt(series.place + Vec2(i % 5 - 2, i / 5 - 2) * Pixels(wander / 2)));
        series.button = ButtonAround(thing, thingAt);
    }
    const bool isMeant = Means(thing);
    if (isMeant && !series.isBeside) return true;
    if (!isMeant && !StandsBesideTheFirst(thing, thingAt(series.place))) return false;
    const Vec2 before = series.place;
    Begin(series.latest);
    series.before = before;
    return Means(thing, thingAt);
}

void TapSeries::Include(const Ref<Tracked>& thing) { series.things.push_back(thing); }

int TapSeries::Number() { return series.number; }

void TapSeries::StartAnew() {
    series.place = nowhere;
    series.button = {};
}

void TapSeries::Press(Vec2 place) {
    const double now = Time::Seen();
    series.isBeside = !IsClose(place, series.place);
    const bool isSame = !series.isBeside || series.button.Contains(place);
    if (!isSame || series.things.empty() || now - series.touched > pause || now - series.meant > patience)
        return Begin(place);
    series.isFirst = false;
    series.latest = place;
    Touch(place);
}

void TapSeries::Release(Vec2 place, bool wasDrag) {
    if (wasDrag)
        series.touched = never;
    else
        Touch(place);
}

void TapSeries::Reset() { series = {}; }

} // namespace Engine
