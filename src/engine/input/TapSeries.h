#pragma once

#include "engine/maths/Maths.h"
#include "engine/objects/Object.h"

namespace Engine {

/// Children tap on while the picture changes, and mean what was there when they began. Taps at one place,
/// each soon after the last one, are a series: they click only what was there at its first. What has come
/// under the finger since takes clicks after a pause. A drag or a tap elsewhere ends the series. A tap on
/// nothing begins none: who taps too early gets what she waits for.
///
/// Two children tap one button at two places, and what the first of them opens shall not take the other one's
/// tap. So all of the button belongs to the series, but only as long as one of them taps on where it was
/// tapped: who goes on to what has come there is not held up. What is larger than a hand is no button: who
/// closes a panel by a tap beside it means what she taps next.
class TapSeries {
public:
    using ThingAt = std::function<Ref<Object>(Vec2)>; ///< finds what is at a place, in pixels

    /// Whether the latest tap means this thing. Whoever finds out what lies under a finger asks as soon as
    /// that comes down: what the first tap meets is remembered, even if it clicks nothing.
    static bool Means(const Ref<Tracked>& thing);
    /// The same, for things that may have neighbours. While what she tapped first is still there, she also
    /// means what stood beside it even then; but not what is in it, which may have moved, as in a list.
    static bool Means(const Ref<Object>& thing, const ThingAt& thingAt);
    /// What she has seen behind the thing that she taps: she means it as well.
    static void Include(const Ref<Tracked>& thing);
    /// The latest one's number, for whoever follows only one tap of each.
    static int Number();
    /// The picture has settled after a change: from its next tap on she means what is there now, also if a
    /// finger is down just then.
    static void StartAnew();

    /// For whoever hears of the taps: one begins, in pixels, and is over. The back key is tapped as well.
    static void Press(Vec2 place);
    static void Release(Vec2 place, bool wasDrag); ///< where it began
    static void Reset();

    static constexpr Vec2 backKey{-1e6f, 0};
};

} // namespace Engine
