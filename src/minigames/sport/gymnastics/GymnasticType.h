#pragma once

#include "engine/Engine.h"

namespace SportClub::Gymnastics {

/// The apparatus of a step.
enum class GymnasticType { Hoop = 0, Rope = 1, Dumbbells = 2, Ball = 3, Club = 4, Weight = 5 };

} // namespace SportClub::Gymnastics
