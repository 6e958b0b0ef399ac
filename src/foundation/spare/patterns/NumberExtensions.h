#pragma once

#include <cmath>
#include <cstdint>
#include <cstdio>
#include <string>

class IntExtensions {
public:
    static constexpr bool IsEven(int value) { return value % 2 == 0; }
};

class SizeConversionExtensions {
public:
    /// Each is 1,024 of the one before.
    enum class SizeUnits : std::int32_t { Byte, KB, MB, GB, TB, PB, EB, ZB, YB };

    /// With two decimals: 1536 bytes in KB are "1.50".
    static std::string ToSize(std::int64_t bytes, SizeUnits unit) {
        char text[32];
        std::snprintf(text, sizeof text, "%.2f", double(bytes) / std::pow(1024.0, int(unit)));
        return text;
    }
};
