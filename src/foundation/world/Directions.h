#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Utils {

class VectorUtils {
public:
    /// In degrees from the right, against the clock, -180 to 180.
    static float GetAngleToTarget2D(Vec2 self, Vec2 target);
    /// Without whole turns, and negative where it was above 180. Negative angles keep their sign.
    static float WrapAngle(float angle);
    /// Negative angles become those above 0 and up to 360; others stay.
    static float UnwrapAngle(float angle);
    /// How far along the line from `a` (0) to `b` (1) a point lies, also beside it and beyond its ends. 0
    /// when the two are the same.
    static float InverseLerp(Vec3 a, Vec3 b, Vec3 value);
};

/// The angle at which `from` is seen from `to`.
inline float LookAt2D(Vec2 from, Vec2 to) { return VectorUtils::GetAngleToTarget2D(to, from); }

} // namespace Game::Scripts::Utils

class Utils2D {
public:
    /// Turns a thing about z until one of its own axes points at the target.
    static void LookAt2D(Transform& from, Vec2 target, Vec2 localUp = {0, 1});
    static void LookAt2D(Transform& from, const Transform& to, Vec2 localUp = {0, 1}) {
        LookAt2D(from, to.Position(), localUp);
    }
};
