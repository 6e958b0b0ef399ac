#pragma once

#include "engine/draw/Picture.h"

/// What the texture array holds of a picture: its pixels with a rim around them, and smaller levels of that.
namespace Engine::AtlasPixels {

constexpr int levels = 4; ///< each half as large as the one before
constexpr int rim = 8;    ///< pixels around a picture that repeat its edge, so that neighbours never bleed in
constexpr int grain = 1 << (levels - 1); ///< places start and end on whole pixels of the smallest level

/// How long a side is in the array when it is kept so many times smaller, with its rims.
int Padded(int pixels, int reduced = 1);

/// All levels, one after the other. Any thread may ask.
std::shared_ptr<std::vector<uint8_t>> Of(const Picture& picture, int reduced);
/// The same of a box alone, which counts from the rim's corner and lies on the grain.
std::shared_ptr<std::vector<uint8_t>> Cut(const uint8_t* pixels, int width, int height, Picture::Part box);

} // namespace Engine::AtlasPixels
