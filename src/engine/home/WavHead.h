#pragma once

#include <cstdint>

namespace Engine {

/// What stands before the samples of a plain WAV file, with 16 bits each.
struct WavHead {
    char riff[4] = {'R', 'I', 'F', 'F'};
    std::uint32_t restSize = 0;
    char form[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
    std::uint32_t formSize = 16;
    std::uint16_t plain = 1, channels = 2;
    std::uint32_t rate = 0, bytesASecond = 0;
    std::uint16_t pairSize = 4, bits = 16;
    char data[4] = {'d', 'a', 't', 'a'};
    std::uint32_t dataSize = 0;
};

} // namespace Engine
