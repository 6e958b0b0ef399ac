#pragma once

#include "engine/maths/Maths.h"
#include "engine/objects/Object.h"

namespace Engine {

/// Children tap on while the picture changes, and mean what was there when they began. Taps at one place,
/// each soon after the last one, are a series: they click only what was there at its first. What has come
/// under the finger since takes clicks after a pause or a drag. A tap on nothing begins none: who taps too
/// early gets what she waits for.
///
/// Two children play side by side, so each place has a series of its own. A tap elsewhere ends those that
/// have changed nothing yet; the others refuse only what has newly come from then on. Two also tap one button
/// at two places: all of it belongs to the series, but only as long as it is tapped where that began, so who
/// goes on to what has come there is not held up. What is larger than a hand is no button: who closes a panel
/// by a tap beside it means what she taps next. And what somebody's tap has put in the place of what he
/// tapped takes no click anywhere for a quarter of a second: nobody can mean it yet.
class TapSeries {
public:
    using ThingAt = std::function<Ref<Tracked>(Vec2)>; ///< finds what is at a place, in pixels

    /// A finger comes down: whether it means what is there now. For whoever finds out what lies under it.
    static bool Press(Vec2 place, const ThingAt& thingAt);
    /// The finger that came down there leaves.
    static void Release(Vec2 place, bool wasDrag);
    /// What she has seen behind the thing that she taps: she means it as well.
    static void Include(const Ref<Tracked>& thing);
    /// The latest one's number, for whoever follows only one tap of each.
    static int Number();
    /// The picture has settled after a change: from the next tap on everybody means what is there now.
    static void StartAnew();

    static constexpr Vec2 backKey{-1e6f, 0}; ///< it is tapped as well
};

} // namespace Engine
