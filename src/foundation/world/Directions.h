#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Utils {

class VectorUtils {
public:
    /// In degrees from the right, against the clock, -180 to 180.
    static float GetAngleToTarget2D(Vec2 self, Vec2 target);
};

} // namespace Game::Scripts::Utils

class Utils2D {
public:
    /// Turns a thing about z until one of its own axes points at the target.
    static void LookAt2D(Transform& from, Vec2 target, Vec2 localUp = {0, 1});
};
