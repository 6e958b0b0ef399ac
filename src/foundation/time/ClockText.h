#pragma once

#include "engine/Engine.h"

/// "01:15" for 75 seconds. Whole hours and the sign are left out.
inline std::string ClockText(int seconds) {
    const auto twoDigits = [](int number) { return Text(number / 10, number % 10); };
    return twoDigits(std::abs(seconds / 60 % 60)) + ":" + twoDigits(std::abs(seconds % 60));
}
