#pragma once

#include "engine/draw/Texture.h"

namespace Engine {

/// Pixels of a texture: `left` and `bottom` belong to it, `right` and `top` don't.
struct TextureArea {
    int left = 0, bottom = 0, right = 0, top = 0;
};

/// Shows what was written there, at a cost that goes by the area and not by the texture: for brushes. What
/// lies beyond the texture is passed over.
void UploadArea(Texture& texture, TextureArea area);

/// As `Picture::Read` gives them: colours multiplied with alpha.
void WriteMultiplied(const Texture::Pixel* pixels, int count, uint8_t* to);

} // namespace Engine
