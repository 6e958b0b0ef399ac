#pragma once

#include "PaintingRegions.h"
#include "Pictures.h"

namespace Bake {

// Regions and contour are made for content/materials/Painting.glsl: their rim lies where alpha passes one
// half, and their colour says by how much a pixel differs from the tint. The pivot is the top left corner.

PixelBox BoxOfRegion(const CutPainting& cut, int region);
DrawnPicture DrawRegion(const CutPainting& cut, int region);
DrawnPicture DrawContour(const CutPainting& cut);

/// The lines on white paper, small: a plain picture.
DrawnPicture DrawBlank(const CutPainting& cut);

constexpr Engine::Color paintingInk{0.31f, 0.19f, 0.38f};

} // namespace Bake
