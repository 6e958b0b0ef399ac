#pragma once

#include "engine/Engine.h"

namespace FreePainting {

class LineSmoother {
public:
    /// The same points, and between them more on a smooth curve, about `segmentSize` apart. With a size of 0
    /// or less none are added.
    static std::vector<Vec3> SmoothLine(const std::vector<Vec3>& inputPoints, float segmentSize);
};

} // namespace FreePainting
