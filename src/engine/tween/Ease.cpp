/*
 * Turns the part of the time that has passed into how far a change has come, with one formula for
 * each curve. `Eased` answers for both ends itself, so the formulas work strictly between 0 and 1.
 */
#include "engine/tween/Ease.h"

#include "engine/maths/Maths.h"

namespace Engine {

namespace {

constexpr float overshoot = 1.70158f; // lets "Back" go 10% beyond the end
constexpr float elasticWave = 0.3f;   // length of a swing, as a part of the whole time

float Power(float base, int times) { return times == 1 ? base : base * Power(base, times - 1); }

/// Begins and ends slowly.
float InOut(float t, int power) {
    // The halves meet at 0.5: with power 2, 0.25 gives 0.25 / 2 = 0.125 and 0.75 gives 1 - 0.125 =
    // 0.875.
    return t < 0.5f ? Power(2 * t, power) / 2 : 1 - Power(2 - 2 * t, power) / 2;
}

} // namespace

float Eased(Ease ease, float t) {
    if (t <= 0) return 0;
    // Needed for an exact end: the formula of `OutExpo` would stop at 1 - 1/1024.
    if (t >= 1) return 1;
    float left = 1 - t;
    switch (ease) {
    case Ease::Linear:
        return t;
    case Ease::InSine:
        return 1 - std::cos(t * pi / 2);
    case Ease::InOutSine:
        return (1 - std::cos(t * pi)) / 2;
    case Ease::InQuad:
        return t * t;
    case Ease::OutQuad:
        return 1 - left * left;
    case Ease::InOutQuad:
        return InOut(t, 2);
    case Ease::InCubic:
        return t * t * t;
    case Ease::OutCubic:
        return 1 - left * left * left;
    case Ease::InOutQuart:
        return InOut(t, 4);
    case Ease::OutExpo:
        return 1 - std::exp2(-10 * t);
    case Ease::InCirc:
        return 1 - std::sqrt(1 - t * t);
    case Ease::OutCirc:
        return std::sqrt(1 - left * left);
    case Ease::InBack:
        return t * t * ((overshoot + 1) * t - overshoot);
    case Ease::OutBack:
        return 1 - left * left * ((overshoot + 1) * left - overshoot);
    case Ease::OutElastic:
        // Shifted by a quarter swing, the sine starts at -1 and the curve at 0; the power of two
        // lets the swings die down.
        return 1 + std::exp2(-10 * t) * std::sin((t - elasticWave / 4) * 2 * pi / elasticWave);
    }
    return t;
}

} // namespace Engine
