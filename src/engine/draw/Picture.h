#pragma once

#include "engine/Engine.h"
#include "engine/draw/FreeRoom.h"

#include <atomic>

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
    /// Lets another thread get the pixels ready.
    void Prepare();

    /// A camera draws into it, so it has a texture of its own; see TargetPicture.
    bool isTarget = false;
    /// Code may change its pixels at any time, so no other thread reads them ahead.
    bool mayChange = false;

private:
    friend class Atlas;
    friend class DrawList;
    friend class PixelPicture;
    // Where it stands in the texture array.
    int16_t layer = -1, x = 0, y = 0;
    int16_t reduced = 1; ///< stored this many times smaller
    int lastUsed = -1;
    bool waits = false;          ///< for its upload
    bool isWanted = false;       ///< will soon be seen
    std::optional<Part> changed; ///< while it waits: only this has to be uploaded
    std::atomic<bool> isPlaced = false;
    std::shared_ptr<std::vector<uint8_t>> ready;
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

/// The texture array's places. Works without OpenGL: what waits for its upload is handed over when a picture
/// is due.
class Atlas {
public:
    /// Pixels, of each layer: with their rims, 2 x 2 pictures of 1,024 fit, and 4 x 4 of 512.
    static constexpr int side = 2112;
    static constexpr int levels = 4; ///< each half as large as the one before
    static constexpr int rim =
        8; ///< pixels around a picture that repeat its edge, so that neighbours never bleed in
    static constexpr int mostLayers = 10; ///< 24 MB each
    static constexpr int largest = side - 2 * rim;

    /// Call once a frame, before pictures are used.
    static void BeginFrame();
    /// Empties the array for a new scene, and sizes it for so many pixels: to grow in play costs a hitch.
    static void StartAnew(int64_t pixels = 0);
    /// Gives the picture a place. False when all layers are full of what is in view: see `MakeRoom`.
    static bool Place(Picture& picture);
    /// After pictures have found no place: a few move, or the array grows. At its limit all of this frame are
    /// placed anew, the largest ones reduced as far as it takes. True when there were any; what was drawn so
    /// far lacks them or points at old places, and must be drawn again.
    static bool MakeRoom();
    static void Remove(Picture& picture);
    /// Keeps it until the frame that may show it is over.
    static void Retire(std::shared_ptr<Picture> picture);

    /// Pixels for one place in the array with its rim, all levels one after the other.
    struct Upload {
        int layer, x, y, width, height;
        std::shared_ptr<std::vector<uint8_t>> pixels;
    };
    /// Some of what has to be uploaded before this frame can be shown, so that not all of it is in memory at
    /// once. Ask until nothing comes.
    static std::vector<Upload> TakeUploads();
    static int64_t WaitingPixels();
    /// After the textures were lost: everything has to be uploaded again.
    static void ForgetUploads();
    /// False while the texture holds nothing that is worth keeping.
    static bool IsAnyUploaded();
    static int LayerCount();

private:
    static bool Put(Picture& picture, int reduced, int layers);
    static bool PutInPlaceOfUnused(Picture& picture);
    static void ClearALayer();
    static bool PlaceHomeless();
    static void PackAnew();
    static FreeRoom::Box BoxOf(const Picture& picture);
    static void Tidy();
    static std::shared_ptr<std::vector<uint8_t>> MakeReady(const Picture& picture, int reduced);
    static Upload ChangedPartOf(const PixelPicture& picture);
    friend class Picture;
};

} // namespace Engine
