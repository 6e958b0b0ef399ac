#pragma once

#include "engine/maths/Maths.h"
#include "engine/objects/Object.h"

namespace Engine {

/// Children tap on while the picture changes, and mean what was there when they began. Taps at one place,
/// each soon after the last one, are a series: they click only what was there at its first. What has come
/// under the finger since takes clicks after a pause. A drag or a tap elsewhere ends the series. A tap on
/// nothing begins none: who taps too early gets what she waits for.
class TapSeries {
public:
    /// Whether the latest tap means this thing. Whoever finds out what lies under a finger asks as soon as
    /// that comes down: what the first tap meets is remembered, even if it clicks nothing.
    static bool Means(const Ref<Tracked>& thing);
    /// The same, for things that may have neighbours; `thingAt` finds what is at a place, in pixels. While
    /// what she tapped first is still there, she also means what stood beside it even then; but not what is
    /// in it, which may have moved, as in a list.
    static bool Means(const Ref<Object>& thing, const std::function<Ref<Object>(Vec2)>& thingAt);
    /// The latest one's number, for whoever follows only one tap of each.
    static int Number();
    /// The picture has settled after a change: from its next tap on she means what is there now, also if a
    /// finger is down just then.
    static void StartAnew();

    /// For whoever hears of the taps: one begins, in pixels, and is over. The back key is tapped as well.
    static void Press(Vec2 place);
    static void Release(bool wasDrag);
    static void Reset();

    static constexpr Vec2 backKey{-1e6f, 0};
};

} // namespace Engine
