#include "engine/sound/SoundFile.h"

#include "engine/device/BusyTime.h"

#include <sndfile.h>

namespace Engine {

SoundFile::SoundFile(const std::string& file) : handle(nullptr, sf_close) {
    const BusyTime busy(BusyTime::Sounds);
    SF_INFO info{};
    handle.reset(sf_open(file.c_str(), SFM_READ, &info));
    if (!handle) throw std::runtime_error(sf_strerror(nullptr));
    if (info.frames <= 0) throw std::runtime_error("it holds no sound");
    if (info.channels > 2)
        throw std::runtime_error(Text("it has ", info.channels, " channels, 1 or 2 can be played"));
    sf_command(handle.get(), SFC_SET_CLIPPING, nullptr,
               SF_TRUE); // loud places turn flat instead of jumping over
    channels = info.channels;
    rate = info.samplerate;
    frames = info.frames;
}

std::int64_t SoundFile::Read(std::int16_t* pairs, std::int64_t wanted) {
    const BusyTime busy(BusyTime::Sounds);
    std::int64_t read = sf_readf_short(handle.get(), pairs, wanted);
    if (channels == 1)
        for (std::int64_t i = read; i-- > 0;) pairs[2 * i] = pairs[2 * i + 1] = pairs[i];
    return read;
}

void SoundFile::Seek(std::int64_t frame) {
    const BusyTime busy(BusyTime::Sounds);
    sf_seek(handle.get(), frame, SEEK_SET);
}

} // namespace Engine
