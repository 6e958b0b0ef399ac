#include "engine/input/TapSeries.h"

#include "engine/Engine.h"
#include "engine/device/Screen.h"

namespace Engine {

constexpr float wander = 5;        // mm from the first tap to the others
constexpr float drift = 10;        // mm the same on one button, of who goes on with it
constexpr float sameSpot = 3;      // mm from one tap to the next
constexpr float longestReach = 40; // mm from a button's middle to its corners; a panel reaches farther
constexpr float exact = 0.5f;      // mm
constexpr double pause = 1.1;      // s without a touch; then a tap means what is there now
constexpr double patience = 9;     // s for which who taps without any pause is refused
constexpr double reaction = 0.25;  // s for which nobody can mean what has come

static float Pixels(float millimetres) { return millimetres * Screen::pixelsPerMillimetre; }

/// Around the thing at a place; empty when that is larger than a button.
static Rect ButtonAround(const Ref<Tracked>& thing, Vec2 place, const TapSeries::ThingAt& thingAt) {
    Rect button{place.x, place.y};
    for (const Vec2 way : {Vec2{-1, 0}, Vec2{1, 0}, Vec2{0, -1}, Vec2{0, 1}}) {
        float in = 0, out = 2 * longestReach; // its edge lies between them
        while (out - in > exact) {
            const float middle = (in + out) / 2;
            (thingAt(place + way * Pixels(middle)) == thing ? in : out) = middle;
        }
        button = button.With(Rect::Between(place, place + way * Pixels(out)));
    }
    return button.Size().Length() / 2 > Pixels(longestReach) ? Rect() : button;
}

namespace {

/// One child's taps on one button.
struct Series {
    Vec2 place; // of its first tap
    TapSeries::ThingAt thingAt;
    Ref<Tracked> thing; // what that met
    Rect button;        // around it; empty when it is none
    Ref<Scene> scene = Scene::Active();
    double began = Time::Seen(), meant = began, touched = began; // the last tap that counted, the last touch
    bool isHeld = true;
    bool isShared = false; // somebody has touched something else since
    Vec2 latest = place;   // tap on the button

    bool IsAt(Vec2 tap) const { return Distance(tap, place) <= Pixels(wander); }
    bool IsOnButton(Vec2 tap) const { return IsAt(tap) || button.Contains(tap); }
    bool IsBeside(Vec2 tap) const { return Distance(tap, place) <= Pixels(drift); }
    /// A small child scatters her taps. Who keeps to one spot farther off means what has come there.
    bool GoesOnWith(Vec2 tap) const {
        const bool scatters = !IsBeside(latest) && Distance(tap, latest) > Pixels(sameSpot);
        return IsOnButton(tap) && (IsBeside(tap) || scatters);
    }
    void Touch(bool holds) {
        touched = Time::Seen();
        isHeld = holds;
    }
    bool IsOver() const { return Time::Seen() - touched > pause || Time::Seen() - meant > patience; }
    bool Has(const Ref<Tracked>& other) const { return other && other == thing; }
    bool HasChanged() const { return !Has(thingAt(place)); }

    bool Refuses(Vec2 tap, const Ref<Tracked>& met) const {
        if (Has(met)) return false;
        const auto* object = dynamic_cast<const Object*>(met.Get()); // none for a scene
        const double came = object ? object->ShownAt() : began;
        const bool isNew = came >= began;
        // A new scene comes out of the dark, and takes no touches until it is seen.
        const bool isSudden = object && Time::Seen() - came < reaction && scene == Scene::Active();
        if (isNew && (isSudden || IsAt(tap))) return true;
        // What is not new may have been moved there by the touch elsewhere.
        return IsOnButton(tap) && HasChanged() && (isNew || !isShared);
    }
};

} // namespace

static std::vector<Series> all;
static int number = 0;

bool TapSeries::Press(Vec2 place, const ThingAt& thingAt) {
    std::erase_if(all, [](const Series& one) { return one.IsOver(); });
    for (Series& one : all)
        if (one.GoesOnWith(place)) one.Touch(true);
    const Ref<Tracked> thing = thingAt(place);
    if (std::ranges::any_of(all, [&](const Series& one) { return one.Refuses(place, thing); })) return false;
    // Who touches something else has done with it; once it has changed something, that may be another child.
    for (Series& one : all) one.isShared |= !one.isHeld && !one.IsOnButton(place);
    std::erase_if(all, [](const Series& one) { return one.isShared && !one.HasChanged(); });
    if (!thing) return true;
    auto hers =
        std::ranges::find_if(all, [&](const Series& one) { return one.GoesOnWith(place) && one.Has(thing); });
    if (hers == all.end()) {
        hers = all.insert(hers, {place, thingAt, thing, ButtonAround(thing, place, thingAt)});
        ++number;
    }
    hers->meant = Time::Seen();
    return true;
}

void TapSeries::Release(Vec2 place, bool wasDrag) {
    if (wasDrag) {
        std::erase_if(all, [&](const Series& one) { return one.GoesOnWith(place); });
        // From elsewhere on the same button it may have been another child.
        for (Series& one : all) one.isShared |= !one.isHeld;
    }
    for (Series& one : all) {
        if (one.GoesOnWith(place)) one.Touch(false);
        if (one.IsOnButton(place)) one.latest = place;
    }
}

int TapSeries::Number() { return number; }

void TapSeries::StartAnew() { all.clear(); }

} // namespace Engine
