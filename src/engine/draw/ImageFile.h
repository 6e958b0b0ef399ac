#pragma once

#include "engine/draw/Texture.h"

namespace Engine {

/// Pixels, the lowest row first.
struct Bitmap {
    int width = 0, height = 0;
    std::vector<Texture::Pixel> pixels;
};

constexpr int largestImage = 8192; ///< pixels wide or high; more than tablets can hold

/// Reads the bytes of a PNG or JPEG file, but of no progressive one; warns of anything else. One that is far
/// larger than any the game saves gives a small plain picture.
std::optional<Bitmap> ReadImage(std::string_view bytes);
/// Its width and height, without decoding a PNG file. None when it is damaged.
std::optional<std::pair<int, int>> SizeOfImage(std::string_view bytes);
std::string WritePng(Bitmap image);
std::string WriteJpeg(Bitmap image, int quality);

} // namespace Engine
