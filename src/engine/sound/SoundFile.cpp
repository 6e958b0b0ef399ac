#include "engine/sound/SoundFile.h"

#include "engine/device/BusyTime.h"
#include "engine/home/WavHead.h"

#include <cstring>
#include <filesystem>
#include <vorbis/vorbisfile.h>

namespace Engine {

namespace {

constexpr std::int64_t sampleSize = sizeof(std::int16_t);

void Close(OggVorbis_File* vorbis) {
    ov_clear(vorbis);
    delete vorbis;
}

/// Other kinds of WAV have more before or behind their samples.
bool IsPlain(const WavHead& head, const std::string& path) {
    return std::string_view(head.form, sizeof head.form) == "WAVEfmt " && head.plain == 1 &&
           head.bits == 16 && std::string_view(head.data, sizeof head.data) == "data" &&
           std::filesystem::file_size(path) == sizeof head + head.dataSize;
}

} // namespace

SoundFile::SoundFile(const std::string& path)
    : file(std::fopen(path.c_str(), "rb"), std::fclose), vorbis(nullptr, Close) {
    const BusyTime busy(BusyTime::Sounds);
    if (!file) throw std::runtime_error(std::strerror(errno));
    WavHead head;
    if (std::fread(&head, sizeof head, 1, file.get()) == 1 && IsPlain(head, path)) {
        channels = head.channels;
        rate = int(head.rate);
    } else {
        std::rewind(file.get());
        vorbis.reset(new OggVorbis_File{});
        if (ov_open_callbacks(file.get(), vorbis.get(), nullptr, 0, OV_CALLBACKS_NOCLOSE) != 0)
            throw std::runtime_error("it is neither Ogg Vorbis nor plain WAV of 16 bits");
        channels = ov_info(vorbis.get(), -1)->channels;
        rate = int(ov_info(vorbis.get(), -1)->rate);
    }
    if (channels < 1 || channels > 2)
        throw std::runtime_error(Text("it has ", channels, " channels, 1 or 2 can be played"));
    frames = vorbis ? ov_pcm_total(vorbis.get(), -1) : head.dataSize / (channels * sampleSize);
    if (frames <= 0 || rate <= 0) throw std::runtime_error("it holds no sound");
}

std::int64_t SoundFile::Read(std::int16_t* pairs, std::int64_t wanted) {
    const BusyTime busy(BusyTime::Sounds);
    char* const start = reinterpret_cast<char*>(pairs);
    char *to = start, *const end = start + wanted * channels * sampleSize;
    if (!vorbis) to += std::fread(to, 1, size_t(end - to), file.get());
    while (vorbis && to < end) {
        const long read = ov_read(vorbis.get(), to, int(end - to), 0, sampleSize, true, nullptr);
        if (read == OV_HOLE) continue; // a damaged place; it goes on behind that
        if (read <= 0) break;
        to += read;
    }
    const std::int64_t read = (to - start) / (channels * sampleSize);
    if (channels == 1)
        for (std::int64_t i = read; i-- > 0;) pairs[2 * i] = pairs[2 * i + 1] = pairs[i];
    return read;
}

void SoundFile::Seek(std::int64_t frame) {
    const BusyTime busy(BusyTime::Sounds);
    if (vorbis)
        ov_pcm_seek(vorbis.get(), frame);
    else
        std::fseek(file.get(), long(sizeof(WavHead) + frame * channels * sampleSize), SEEK_SET);
}

} // namespace Engine
