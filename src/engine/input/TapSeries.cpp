#include "engine/input/TapSeries.h"

#include "engine/Engine.h"
#include "engine/device/Screen.h"

namespace Engine {

constexpr float wander = 5;    // mm from the first tap to the others
constexpr double pause = 1.1;  // s without a touch; then a tap means what is there now
constexpr double patience = 9; // s for which who taps without any pause is refused
constexpr double never = -1e9;
constexpr Vec2 nowhere{1e6f, 0}; // in pixels

static struct {
    int number = 0;
    Vec2 place, latest;
    double touched = never, meant = never; // when it was touched last, and when that counted
    bool isFirst = true;                   // the latest tap began it
    std::vector<Ref<Tracked>> things;      // which that one met
    std::vector<Ref<Object>> neighbours;   // of those; a thing may be there often
} series;

bool TapSeries::Means(const Ref<Tracked>& thing) {
    if (!thing) return false;
    if (series.isFirst) series.things.push_back(thing);
    const bool isMeant = std::ranges::find(series.things, thing) != series.things.end();
    if (isMeant) series.meant = Time::Seen();
    return isMeant;
}

static float Wander() { return wander * Screen::pixelsPerMillimetre; }

static void Begin(Vec2 place) { series = {series.number + 1, place, place, Time::Seen(), Time::Seen()}; }

bool TapSeries::Means(const Ref<Object>& thing, const std::function<Ref<Object>(Vec2)>& thingAt) {
    if (!thing) return false;
    if (series.isFirst)
        for (int i = 0; i < 25; ++i)
            series.neighbours.push_back(thingAt(series.place + Vec2(i % 5 - 2, i / 5 - 2) * (Wander() / 2)));
    if (Means(thing)) return true;
    if (std::ranges::find(series.neighbours, thing) == series.neighbours.end()) return false;
    const Ref<Object> first = thingAt(series.place);
    if (!Means(first) || thing->IsBelow(*first)) return false;
    Begin(series.latest);
    return Means(thing, thingAt);
}

int TapSeries::Number() { return series.number; }

void TapSeries::StartAnew() { series.place = nowhere; }

void TapSeries::Press(Vec2 place) {
    const double now = Time::Seen();
    const bool isSame = Distance(place, series.place) <= Wander();
    series.isFirst =
        !isSame || series.things.empty() || now - series.touched > pause || now - series.meant > patience;
    if (series.isFirst) Begin(place);
    series.touched = now;
    series.latest = place;
}

void TapSeries::Release(bool wasDrag) { series.touched = wasDrag ? never : Time::Seen(); }
void TapSeries::Reset() { series = {}; }

} // namespace Engine
