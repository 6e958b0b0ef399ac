#pragma once

#include <cstdint>
#include <cstdio>
#include <memory>
#include <string>
#include <vector>

struct OggVorbis_File;

namespace Engine {

/// Reads the samples of a sound file: 16 bits, always as stereo pairs. It is Ogg Vorbis or, as the sound of a
/// film, plain WAV, whatever its name ends with.
class SoundFile {
public:
    /// Throws std::runtime_error with the reason when it is no sound that can be played.
    explicit SoundFile(const std::string& path);

    int Rate() const { return rate; }              ///< pairs a second
    std::int64_t Frames() const { return frames; } ///< pairs in all

    /// Goes on reading; fewer pairs than asked for only at the end.
    std::int64_t Read(std::int16_t* pairs, std::int64_t wanted);
    void Seek(std::int64_t frame);

private:
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file;
    std::unique_ptr<OggVorbis_File, void (*)(OggVorbis_File*)> vorbis; ///< reads `file`; none for WAV
    int channels = 0, rate = 0;
    std::int64_t frames = 0;
};

} // namespace Engine
