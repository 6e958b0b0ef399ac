#pragma once

#include "engine/Engine.h"

namespace Engine {

/// What one or two fingers do together.
struct Gesture {
    int touchCount = 0; ///< fingers on the screen; at an end, those that leave included
    Vec2 position;      ///< of the finger that began it, in pixels
    float angle = 0;    ///< degrees that the fingers turned since the last frame, to the left; for twists
    float distance = 0; ///< pixels by which they came nearer or parted since then, never below 0; for pinches
    Ref<Object>
        picked; ///< the front-most thing under the first finger when it came down; kept until all have left

    bool mayTap = true; ///< false when it ends because its finger only lies there, see `Fingers::Acting`

    bool IsOverUi() const;
};

/// Tells what the fingers do, whatever lies under them.
///
/// A gesture starts when a finger comes down while no other is there, and ends as soon as any finger is
/// lifted. One that stays then says no more, but can pinch and twist with a new one. A mouse counts as a
/// finger; one that only lies there counts for none.
class Gestures {
public:
    using Told = Event<const Gesture&>;

    static Told onStart;
    static Told onDown; ///< every frame between start and up
    static Told onUp;
    static Told onTwist, onTwistEnd;
    static Told onPinchIn, onPinchOut, onPinchEnd;

    /// For the frame loop.
    static void Follow();
    static void Reset();
};

} // namespace Engine
