#pragma once

#include "Cache.h"
#include "Drawing.h"
#include "Kit.h"

namespace Bake {

constexpr float unitsPerWorldUnit = 100; ///< drawing units

/// A drawn picture with what the game wants to know of it. Places are in drawing units, y down.
struct DrawnPicture {
    Picture picture;
    Drawing::Area bounds; // what counts as the picture's size
    double pivotX = 0, pivotY = 0;
    std::array<double, 4> rims{}; // of nine slices, from the bounds inwards: left, top, right, bottom
};

/// One picture that the game shall have.
struct PictureItem {
    std::string name;                   // "ui/star"; the part before the first slash names the pack file
    std::filesystem::path source;       // is named when something is wrong
    uint64_t key;                       // changes whenever the drawing would
    std::function<DrawnPicture()> draw; // called on any thread, if at all; may throw
};

/// The pixels for each drawing unit that a drawing asks for.
float ScaleOf(std::string_view svg);

/// Every SVG in `content`/art but the kit.
std::vector<PictureItem> Drawings(const std::filesystem::path& content, const Kit& kit);

/// What the "props.json" lists in `content`/art name, out of the icon sets in `icons`.
std::vector<PictureItem> Props(const std::filesystem::path& content, const std::filesystem::path& icons);

/// Brings the pack files in `folder` up to date: draws what is new or changed, copies the rest, and drops
/// what is no longer listed. Returns how many pictures were drawn or came from the cache.
int BakePictures(std::vector<PictureItem> items, const std::filesystem::path& folder,
                 const Cache& cache = Cache());

} // namespace Bake
