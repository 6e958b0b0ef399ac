#pragma once

#include "engine/Engine.h"

namespace Location::DrawClub::ColorPicker {

/// Hue (as a part of the full circle), saturation, brightness and opacity, 0 to 1 each.
struct HSBColor {
    float h, s, b, a;

    HSBColor(float h, float s, float b, float a = 1) : h(h), s(s), b(b), a(a) {}
    explicit HSBColor(Color color) : HSBColor(FromColor(color)) {}

    /// Greys have the hue 0.
    static HSBColor FromColor(Color color);
    /// A hue above 1 gives black.
    static Color ToColor(HSBColor color);
    Color ToColor() const { return ToColor(*this); }
    /// The hue goes the shorter way round; black and greys take the other's.
    static HSBColor Lerp(HSBColor from, HSBColor to, float t);
    std::string ToString() const;
};

} // namespace Location::DrawClub::ColorPicker
