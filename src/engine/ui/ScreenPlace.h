#pragma once

#include "engine/Engine.h"

namespace Engine {

/// Where the middle of an object is seen, in pixels of the screen, y up; of the world or of any canvas. None
/// while no camera shows it.
std::optional<Vec2> ScreenPlaceOf(const Object& object);

} // namespace Engine
