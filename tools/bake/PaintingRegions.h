#pragma once

#include "PaintingSheets.h"

namespace Bake {

/// Pixels; `right` and `bottom` don't belong to it.
struct PixelBox {
    int left = paintingSide, top = paintingSide, right = 0, bottom = 0;

    int Width() const { return right - left; }
    int Height() const { return bottom - top; }
    PixelBox With(const PixelBox& other) const;
    /// Never beyond the painting.
    PixelBox Grown(int by) const;
};

/// A drawing cut along its lines.
struct CutPainting {
    /// What lines enclose.
    struct Piece {
        PixelBox box;
        int middle = 0; ///< the pixel for its number, far from all lines
        float room = 0; ///< how far
        uint8_t shape = 0;
        std::array<uint8_t, 3> color{};
        int region = -1; ///< none for what stays white
    };

    PaintingSheets sheets;
    std::vector<Piece> pieces;
    std::vector<int> pieceAt; ///< for each pixel; on a line, the nearest piece
    /// For each region the piece that bears its number; the backmost first. Pieces that are too small for a
    /// finger are coloured with the nearest region of their shape, else with the one next to them.
    std::vector<int> regions;
};

CutPainting Cut(PaintingSheets sheets);

} // namespace Bake
