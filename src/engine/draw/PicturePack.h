#pragma once

#include "engine/Engine.h"
#include "engine/home/PackFile.h"
#include "engine/maths/Maths.h"

namespace Engine {

/// What is known of a picture before its pixels are read. Sizes are pixels unless said otherwise.
struct PictureInfo {
    std::string name; ///< "ui/star"
    /// The size that the game sees. What is visible may be smaller, or a shadow may reach beyond it.
    Vec2 size;
    Vec2 pivot;                ///< from the lower left corner of `size`, y up
    float pixelsPerUnit = 100; ///< for each world unit

    /// The visible part, which alone is stored: its lower left corner within `size`, and its pixels.
    Vec2 visibleAt;
    int width = 0, height = 0;

    /// Nine slices: how far the rims reach into `size` that are never stretched. All 0: the picture has none.
    struct Rims {
        float left = 0, bottom = 0, right = 0, top = 0;
        bool operator==(const Rims&) const = default;
    } rims;

    /// Closed lines around the solid parts, holes included; world units from the pivot, y up.
    std::vector<std::vector<Vec2>> outline;

    uint64_t source = 0; ///< tells the bake whether the picture still is what its text says
};

/// The baked pictures of one or more pack files. Everything but Open may be called from any thread.
class PicturePack {
public:
    PicturePack();
    ~PicturePack();
    PicturePack(PicturePack&&) noexcept;
    PicturePack& operator=(PicturePack&&) noexcept;

    /// Adds a pack file, or all "*.pack" in a folder. A picture that came earlier wins over one of the same
    /// name. Throws std::runtime_error for a file that is missing or no pack; the others of a folder are
    /// still added.
    void Open(const std::string& path);

    /// None when there is no such picture. Stays valid as long as the pack.
    const PictureInfo* Find(std::string_view name) const;
    std::vector<const PictureInfo*> All() const;

    /// Writes the visible part's pixels: red, green, blue, alpha, colours multiplied with alpha, top row
    /// first. `pixels` has room for width * height * 4 bytes; 2 ms for a million pixels. False when the file
    /// is damaged.
    bool Decode(const PictureInfo& picture, uint8_t* pixels) const;

    /// The stored form of the pixels, for the bake, which copies what did not change.
    std::string Packed(const PictureInfo& picture) const;

private:
    struct Entry;
    std::vector<std::unique_ptr<PackFile>> files;
    std::map<std::string, Entry, std::less<>> entries;
};

/// Makes the stored form of pixels. `rgba` as `PicturePack::Decode` returns it.
std::string PackPixels(const uint8_t* rgba, size_t count);

/// One picture with its packed pixels as plain bytes, and back. Reading throws when they are cut off.
std::string PictureToBytes(const PictureInfo& picture, std::string_view packed);
std::pair<PictureInfo, std::string> PictureFromBytes(std::string_view bytes);

/// Writes a pack file. It takes the old one's place only when it is complete, so a running game keeps its
/// own.
void WritePack(const std::string& file, const std::vector<std::pair<PictureInfo, std::string>>& pictures);

} // namespace Engine
