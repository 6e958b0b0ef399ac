#pragma once

#include "Drawing.h"
#include "Kit.h"

namespace Bake {

constexpr int paintingSide = 1024; ///< pixels, and drawing units

/// A paint-by-numbers drawing taken apart. Each sheet has a value for each pixel, top row first.
struct PaintingSheets {
    static constexpr uint8_t outside = 0, shine = 255; ///< in `shape`: neither is ever coloured

    std::vector<float> ink;     ///< how much of the pixel the lines cover
    std::vector<uint8_t> shape; ///< which shape is seen, counted from the back
    std::vector<uint8_t> flat;  ///< its colour: red, green, blue, alpha
    std::vector<uint8_t> soft;  ///< blush and gleam that lie over it, multiplied with their alpha
};

/// Fails when the drawing names what neither it nor the kit has.
void CheckPainting(const std::string& svg, const Kit& kit);

/// The drawing with all its short forms written out. `shared` is the drawing whose elements it may use.
/// Throws std::runtime_error.
std::string WrittenOut(const std::string& svg, const std::string& shared, const Kit& kit);

/// Of a drawing that is written out. Throws std::runtime_error.
PaintingSheets DrawSheets(const std::string& svg);

} // namespace Bake
