#pragma once

#include "engine/Engine.h"

namespace Engine {
class Animator;
class Group;
} // namespace Engine

namespace KOZ {

/// The part of `Utils` for what is seen and moves.
class ViewUtils {
public:
    /// The speed that covers the way in that time; 0 for no time.
    static float CalcMultiplier(Vec3 current, Vec3 target, float seconds);
    static float CalcMultiplier(float current, float target, float seconds);

    /// In seconds; 0, and an error in the log, when it has no such clip.
    static float GetClipLength(const Engine::Animator& animator, std::string_view clipName);

    /// Where the main camera's shape lies between two others, 0 to 1; 0 without a camera.
    static float GetAspectDelta(float narrowest = 4.f / 3, float widest = 16.f / 9);

    /// Fades a part of the UI in real time. `toggleObject`: its object is active only while something can be
    /// seen.
    static Steps FadeAction(Ref<Engine::Group> group, float opacity, float seconds, Callback<> then = {},
                            bool toggleObject = true);
};

} // namespace KOZ
