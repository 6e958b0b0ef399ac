#pragma once

#include "engine/draw/Picture.h"

namespace Engine {

/// A letter's picture. Sizes are parts of the letters' size, counted from the letter's start on its line.
struct Glyph {
    std::shared_ptr<Picture> picture; ///< none for blanks
    Vec2 at, size;
};

/// The game's one font, which has Latin and Cyrillic letters and which the bake puts into the content.
/// Measures are parts of the letters' size and hold at every size.
namespace Font {
/// The letter drawn for about so many pixels of size. `outline` is the width of a rim around it. None when
/// the font is missing.
const Glyph* Find(uint32_t code, bool bold, float pixels, float outline = 0);
bool Has(uint32_t code); ///< any other letter is drawn as an empty box
float Advance(uint32_t code, bool bold);
float Kerning(uint32_t left, uint32_t right, bool bold);
constexpr float ascent = 0.88f, descent = 0.24f; ///< above and below the line
constexpr float lineHeight = ascent + descent;
/// Writes a short text into pixels, for labels of missing pictures.
std::shared_ptr<PixelPicture> Label(const std::string& text, int width, int height, Color color);
} // namespace Font

} // namespace Engine
