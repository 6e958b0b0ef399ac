#pragma once

#include "engine/maths/Maths.h"
#include "engine/objects/Object.h"

namespace Engine {

/// Children tap on while the picture changes, and mean what they saw when they began.
///
/// - Taps near each other on one button, or scattered over it, each soon after the last, are a series: they
///   click only what was there at its first.
/// - Who touches something else, to tap it or to pull the picture, has done with it. If it has changed
///   something by then, that may be another child, and what has newly come there still takes no taps.
/// - While one is on, what has come in the last quarter of a second takes no tap anywhere: nobody has seen
///   it yet.
///
/// A tap on nothing begins no series: who taps too early gets what she waits for. What is larger than a hand
/// is no button: who closes a panel by a tap beside it means what she taps next.
class TapSeries {
public:
    using ThingAt = std::function<Ref<Tracked>(Vec2)>; ///< finds what is at a place, in pixels

    /// A finger comes down: whether it means what is there now. For whoever finds out what lies under it.
    static bool Press(Vec2 place, const ThingAt& thingAt);
    /// The finger that came down there leaves.
    static void Release(Vec2 place, bool wasDrag);
    /// The latest one's number, for whoever follows only one tap of each.
    static int Number();
    /// The picture has settled after a change: from the next tap on everybody means what is there now.
    static void StartAnew();

    static constexpr Vec2 backKey{-1e6f, 0}; ///< it is tapped as well
};

} // namespace Engine
