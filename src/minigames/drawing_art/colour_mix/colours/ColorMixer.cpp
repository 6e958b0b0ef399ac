/*
 * Keeps the colour of the brush through dips and strokes, and scores it against the target. A dip
 * sets both ends of a blend, which runs from the new paint to the average of that paint and the
 * colour held before. While a stroke lasts, Blending goes along that way and hands each shade to
 * the brush and to the listeners of colorMixed.
 */
#include "minigames/drawing_art/colour_mix/colours/ColorMixer.h"

#include "clubs/dance_draw/color_picker/AverageColor.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace ColorMix {

using Location::DrawClub::ColorPicker::GetAverageColor;

COMPONENT(ColorMixer, Component)

constexpr float blendSpeed = 0.5f; // of the whole way, for each second of painting
constexpr float lowestScore = 10;  // each channel needs this many of its 100 points,
constexpr float fairScore = 50;    // and two of them this many
constexpr int mostForAMiss = 9;    // per cent
constexpr int mostRandomDips = 9;  // after the first two

void ColorMixer::OnShown() {
    colorVariantsGenerator->colorVariantsGenerated.Add(
        &links, [this](const auto&, Color target) { OnColorVariantsGenerated(target); });
    ColorsItem::setColorVariant.Add(&links, [this](Color paint) { OnSetColorVariant(paint); });
}

void ColorMixer::OnColorVariantsGenerated(Color target) {
    colorExample = target;
    spriteExample->color = target;
}

void ColorMixer::OnSetColorVariant(Color paint) {
    // Before the first dip there is nothing to mix with, so the paint is averaged with itself and
    // not with the default colour.
    if (!std::exchange(firstStartDone, true)) colorCurrent = paint;
    // Has to come before the next line, while colorCurrent is still the colour held before the
    // dip.
    colorResult = GetAverageColor(paint, colorCurrent);
    colorCurrent = paint;
    Show(paint);
}

void ColorMixer::Blending() {
    if (!canBlanding) return;
    Log::Message("BLANDING");
    // At 0.5 a second the blend arrives after two seconds of painting, and the limit of 1 keeps it
    // there.
    lerpTimer = std::min(lerpTimer + Time::stepLength * blendSpeed, 1.f);
    colorMix = Engine::Mix(colorCurrent, colorResult, lerpTimer);
    Show(colorMix);
}

void ColorMixer::FinishBlending() {
    canBlanding = false;
    // The shade reached becomes the new start while colorResult stays, so each stroke covers a
    // share of what is left: two strokes of one second each come to 50 and then 75 per cent of the
    // way.
    if (std::exchange(lerpTimer, 0.f) > 0) colorCurrent = colorMix; // else the tip has only grazed the paper
}

void ColorMixer::Show(Color color) {
    brush->SetColor(color);
    colorMixed.Raise(color);
}

int ColorMixer::Match(Color painted, Color target) {
    if (Engine::NearlyEqual(painted, Color{})) return 0;

    const auto score = [](float difference) { return 100 - std::abs(difference) * 100; };
    const Color off = target - painted;
    std::array scores{score(off.r), score(off.g), score(off.b)};
    const float sum = scores[0] + scores[1] + scores[2];
    std::ranges::sort(scores);
    // Once sorted, the two lowest scores are enough to decide. 95, 45 and 90 become 45, 90 and 95,
    // which pass and give 230 / 3 = 76.
    if (scores[0] < lowestScore || scores[1] < fairScore) return Random::IntIncluding(0, mostForAMiss);
    return int(sum) / 3;
}

Color ColorMixer::GetRandomColor(const std::vector<Color>& colors) {
    const int dips = Random::IntIncluding(1, mostRandomDips);
    Color mix = EnumerableExtensions::GetRandomElement(colors);
    // The bound is included: 1 makes two rounds, so with the colour picked above three go into the
    // mix.
    for (int i = 0; i <= dips; ++i)
        mix = GetAverageColor(EnumerableExtensions::GetRandomElement(colors), mix);
    return mix;
}

} // namespace ColorMix
