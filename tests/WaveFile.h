#pragma once

#include <cstdint>
#include <string>

/// A sound file for tests in which each sample tells its own time: it rises from 0 to 16,000 over its length.
inline std::string Ramp(double seconds) {
    constexpr int rate = 22'050;
    const auto frames = std::uint32_t(seconds * rate);
    std::string wav;
    auto put = [&](std::uint32_t value, int bytes) {
        for (; bytes-- > 0; value >>= 8) wav += char(value & 255);
    };
    wav += "RIFF";
    put(36 + frames * 2, 4);
    wav += "WAVEfmt ";
    put(16, 4), put(1, 2), put(1, 2), put(rate, 4), put(rate * 2, 4), put(2, 2), put(16, 2);
    wav += "data";
    put(frames * 2, 4);
    for (std::uint32_t i = 0; i < frames; ++i) put(std::uint32_t(16'000.0 * i / frames), 2);
    return wav;
}
