#pragma once

#include "engine/Engine.h"
#include "engine/maths/Maths.h"

namespace Bake {

/// The closed lines around what is at least half visible, in pixels from the top left corner, y down.
/// Outer lines and holes alike; they leave the true rim by `tolerance` pixels at most.
std::vector<std::vector<Engine::Vec2>> Outlines(const std::vector<uint8_t>& rgba, int width, int height,
                                                float tolerance);

} // namespace Bake
