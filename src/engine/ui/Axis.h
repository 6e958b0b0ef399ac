#pragma once

#include "engine/maths/Maths.h"

namespace Engine {

/// x for axis 0, y for axis 1.
inline float& Part(Vec2& of, int axis) { return axis ? of.y : of.x; }
inline float Part(const Vec2& of, int axis) { return axis ? of.y : of.x; }

} // namespace Engine
