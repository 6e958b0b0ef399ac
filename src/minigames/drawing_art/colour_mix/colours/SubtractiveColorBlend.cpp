/*
 * Converts colours to hue, saturation and brightness, to average or compare them there.
 */
#include "minigames/drawing_art/colour_mix/colours/SubtractiveColorBlend.h"

#include "clubs/dance_draw/color_picker/HSBColor.h"

namespace ColorMix {

using Location::DrawClub::ColorPicker::HSBColor;

COMPONENT(SubtractiveColorBlend, Component)

Color SubtractiveColorBlend::BlendColors(Color a, Color b) {
    const HSBColor one(a), other(b);
    return HSBColor((one.h + other.h) / 2, (one.s + other.s) / 2, (one.b + other.b) / 2).ToColor();
}

int SubtractiveColorBlend::CompareColors(Color a, Color b) {
    const HSBColor one(a), other(b);
    // Hue and saturation weigh the same. Hues 0.2 apart and saturations 0.4 apart make a distance
    // of 0.3, and so a result of 70.
    const float distance = (std::abs(one.h - other.h) + std::abs(one.s - other.s)) / 2;
    return int(std::nearbyint(100 * std::clamp(1 - distance, 0.f, 1.f)));
}

} // namespace ColorMix
