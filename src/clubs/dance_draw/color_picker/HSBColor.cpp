#include "clubs/dance_draw/color_picker/HSBColor.h"

namespace Location::DrawClub::ColorPicker {

using Engine::Mix;

constexpr float circle = 360, sector = 60; // degrees

HSBColor HSBColor::FromColor(Color color) {
    const auto [r, g, b, alpha] = color;
    const float max = std::max({r, g, b});
    if (max <= 0) return {0, 0, 0, alpha};
    const float range = max - std::min({r, g, b});
    if (range == 0) return {0, 0, max, alpha};

    float hue = (g - b) / range * sector;
    if (g == max)
        hue = (b - r) / range * sector + 120;
    else if (b == max)
        hue = (r - g) / range * sector + 240;
    if (hue < 0) hue += circle;
    return {hue / circle, range / max, max, alpha};
}

/// Not yet held within 0 to 1.
static Vec3 Channels(HSBColor color) {
    if (color.s == 0) return {color.b, color.b, color.b};
    const float max = color.b, range = max * color.s, min = max - range, hue = color.h * circle;
    const auto ramp = [&](float degrees) { return degrees * range / sector + min; };
    if (hue < 60) return {max, ramp(hue), min};
    if (hue < 120) return {ramp(120 - hue), max, min};
    if (hue < 180) return {min, max, ramp(hue - 120)};
    if (hue < 240) return {min, ramp(240 - hue), max};
    if (hue < 300) return {ramp(hue - 240), min, max};
    if (hue <= circle) return {max, min, ramp(circle - hue)};
    return {};
}

Color HSBColor::ToColor(HSBColor color) {
    const auto held = [](float channel) { return std::clamp(channel, 0.f, 1.f); };
    const Vec3 channels = Channels(color);
    return {held(channels.x), held(channels.y), held(channels.z), color.a};
}

static float MixHues(HSBColor from, HSBColor to, float t) {
    if (from.s == 0) return to.h;
    if (to.s == 0) return from.h;
    float way = to.h - from.h;
    way -= std::floor(way);
    if (way > 0.5f) way -= 1;
    float hue = Mix(from.h, from.h + way, t);
    while (hue < 0) hue += 1;
    while (hue > 1) hue -= 1;
    return hue;
}

HSBColor HSBColor::Lerp(HSBColor from, HSBColor to, float t) {
    const float brightness = Mix(from.b, to.b, t), alpha = Mix(from.a, to.a, t);
    if (from.b == 0) return {to.h, to.s, brightness, alpha};
    if (to.b == 0) return {from.h, from.s, brightness, alpha};
    return {MixHues(from, to, t), Mix(from.s, to.s, t), brightness, alpha};
}

std::string HSBColor::ToString() const { return Engine::Text("H:", h, " S:", s, " B:", b); }

} // namespace Location::DrawClub::ColorPicker
