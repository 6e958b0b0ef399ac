#pragma once

#include "engine/draw/Texture.h"

namespace Engine {

/// Decodes one video. It is read whole while it is opened, still packed, so that playing never waits for a
/// disk or the web: this is for films of minutes. What goes wrong throws std::runtime_error with the reason.
class VideoFile {
public:
    /// A path, or an address with "file://", "http://" or "https://". It is opened beside the game, and given
    /// up when this object goes.
    explicit VideoFile(const std::string& source);
    ~VideoFile();

    /// Ask once a frame; all below is for when it is. A driven frame waits for it where that can be.
    bool IsOpen();

    double Length() const; ///< s

    /// Goes on to the picture that is due at that time; ask in each frame, also while it stays the same. True
    /// when there is another one than before.
    bool MoveTo(double seconds);
    void Rewind();
    /// To paint into; its size is the video's.
    Ref<Texture> NewTexture() const;
    /// Shows the present picture there. `Texture::Pixels` need not get it.
    void Paint(Texture& texture);

    /// All its sound as the bytes of a WAV file, only once; empty when it has none.
    std::string TakeSound();

private:
    struct Parts;
    std::unique_ptr<Parts> parts;
};

} // namespace Engine
