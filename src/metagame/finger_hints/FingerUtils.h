#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/tween/Tween.h"
#include "framework/Utils.h"

namespace KOZ_Tutorials {

/// How long the hand's moves take, and small things that hints need.
class FingerUtils {
public:
    // Seconds, known once the pool is prepared.
    static inline float SWIPE_ANIM_LEENGTH = 0;
    static inline float TAP_ANIM_LENGTH = 0;
    static inline float TAP_DOWN_ANIM_LENGTH = 0;
    static inline float TAP_UP_ANIM_LENGTH = 0;
    static inline float SHAKE_ANIM_LENGTH = 0;
    static inline float ZOOM_ANIM_LENGTH = 0;
    static inline float DOUBLE_TAP_ANIM_LENGTH = 0;
    static inline float TWIST_ANIM_LENGTH = 0;
    static inline float POINT_ANIM_LENGTH = 0;
    static inline float WIPE_ANIM_LENGTH = 0;
    static inline float CIRCLE_ANIM_LENGTH = 0;
    static constexpr float INFINITE_TIME = 1000;

    /// Measures the lengths above.
    static void Init(const Ref<Engine::SkeletonData>& data);
    /// 0, with an error, when the data or the move is missing.
    static float GetAnimLength(const Ref<Engine::SkeletonData>& data, std::string_view name);

    /// Plays `clip1`, then `clip2` unless that is empty. `loop` is about the last of them.
    static void SetSkeletonAnimation(Engine::SkeletonPlayer* skeleton, std::string_view clip1,
                                     std::string_view clip2, bool loop);
    /// Begins somewhere in the middle of the move, so that neighbours are out of step.
    static Ref<Engine::TrackEntry> SetAnimationAtRandomFrame(Engine::AnimationState& state, int track,
                                                             std::string_view name, bool loop);

    /// Ends it where it is, and empties the handle.
    static void KillAndClear(Engine::Tween& tween) { std::exchange(tween, {}).Kill(); }
    /// The same for a timeline, which first jumps to its end with all its calls, unless it is endless.
    static void CompleteAndClear(Engine::Tween& sequence) { std::exchange(sequence, {}).Complete(); }

    /// A shuffled copy.
    template <class List> static List Shuffle(const List& list) { return KOZ::Utils::Shuffle(list); }
};

} // namespace KOZ_Tutorials
