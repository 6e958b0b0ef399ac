#pragma once

#include "engine/Engine.h"

namespace Location::DrawClub::ColorPicker {

/// The root mean square, which keeps a mix as bright as its parts.
inline float CalculateColorPartAverage(float a, float b) { return std::sqrt((a * a + b * b) / 2); }

/// What two paints give when they are mixed.
inline Color GetAverageColor(Color a, Color b, float alpha = 1) {
    return {CalculateColorPartAverage(a.r, b.r), CalculateColorPartAverage(a.g, b.g),
            CalculateColorPartAverage(a.b, b.b), alpha};
}

} // namespace Location::DrawClub::ColorPicker
