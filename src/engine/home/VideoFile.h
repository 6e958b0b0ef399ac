#pragma once

#include "engine/draw/Texture.h"

#include <atomic>

namespace Engine {

/// Decodes one video. It is read whole when it is opened, still packed, so that playing never waits for a
/// disk or the web: this is for films of minutes. What goes wrong throws std::runtime_error with the reason.
class VideoFile {
public:
    /// A path, or an address with "file://", "http://" or "https://". Takes a while, on any thread; gives up
    /// soon after `isGivenUp` is set.
    VideoFile(const std::string& source, const std::atomic<bool>& isGivenUp);
    ~VideoFile();

    int Width() const;
    int Height() const;
    double Length() const; ///< s

    /// Goes on to the picture that is due at that time. True when it is another one than before.
    bool MoveTo(double seconds);
    void Rewind();
    /// Lets a texture of its size show the present picture; `Texture::Pixels` does not get it.
    void Paint(Texture& texture);

    /// All its sound as the bytes of a WAV file, only once; empty when it has none.
    std::string TakeSound();

private:
    struct Parts;
    std::unique_ptr<Parts> parts;
};

} // namespace Engine
