#pragma once

#include "engine/Engine.h"

#include <atomic>
#include <mutex>

namespace Engine {

/// Pixels that can be drawn. While in use they stand in a texture array that all pictures share, so that a
/// whole scene goes out in one call.
class Picture : public std::enable_shared_from_this<Picture> {
public:
    Picture(int width, int height) : width(width), height(height) {}
    virtual ~Picture();
    Picture(const Picture&) = delete;

    const int width, height;

    /// Pixels from the top left corner; `right` and `bottom` don't belong to it.
    struct Part {
        int left, top, right, bottom;
    };

    /// Writes red, green, blue, alpha, colours multiplied with alpha, top row first. Any thread may ask.
    virtual void Read(uint8_t* pixels) const = 0;
    /// Its pixels have changed.
    void Renew();
    /// Lets another thread get the pixels ready, as sharp as they are needed now.
    void Prepare();

    /// A camera draws into it, so it has a texture of its own; see TargetPicture.
    bool isTarget = false;
    /// Code may change its pixels at any time, so no other thread reads them ahead.
    bool mayChange = false;

private:
    void ForgetBlurred();

    friend class Atlas;
    friend class DrawList;
    friend class Pictures;
    friend class PixelPicture;
    struct Spot {
        int layer, x, y, reduced;
    };
    // Where it stands in the texture array.
    int16_t layer = -1, x = 0, y = 0;
    std::atomic<int16_t> reduced = 1; ///< stored this many times smaller
    Vec2 start; ///< x and y, and the width of a pixel of its own, as parts of a layer's side
    float pixel = 0;
    int lastUsed = -1;
    bool wasSeen = false;        ///< just before it came into view
    bool waits = false;          ///< for its upload
    bool isWanted = false;       ///< another thread gets it ready
    std::optional<Part> changed; ///< while it waits: only this has to be uploaded
    std::optional<Spot> former;  ///< while it waits: from there its pixels can be copied
    std::atomic<bool> isPlaced = false;
    std::atomic<bool> isShownLarge = false; ///< too large for half its pixels
    static inline std::mutex readyLock;     ///< for the next two, of all pictures
    std::shared_ptr<std::vector<uint8_t>> ready;
    int readyReduced = 1;
};

/// OpenGL's names for a texture of its own. They hold in one context only.
struct OwnTexture {
    uint32_t texture = 0, frame = 0;
    int context = 0;
    OwnTexture() = default;
    OwnTexture(const OwnTexture&) = delete;
    ~OwnTexture() { Free(); }
    void Free();
};

/// Plain bytes, as `Read` gives them.
class PixelPicture : public Picture {
public:
    PixelPicture(int width, int height) : Picture(width, height) { mayChange = true; }
    std::vector<uint8_t> bytes;
    void Read(uint8_t* pixels) const override { std::copy(bytes.begin(), bytes.end(), pixels); }
    /// Only these bytes have changed.
    void RenewPart(Part part);
    OwnTexture own; ///< for materials; 0 after each change
};

/// What a camera draws into. Its texture is made when it is first needed.
class TargetPicture : public Picture {
public:
    TargetPicture(int width, int height) : Picture(width, height) { isTarget = true; }
    void Read(uint8_t*) const override {}
    OwnTexture own;
};

} // namespace Engine
