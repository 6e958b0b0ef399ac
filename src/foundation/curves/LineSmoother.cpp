#include "foundation/curves/LineSmoother.h"

namespace FreePainting {

/// The mean of the slopes to its neighbours; the ends have only one.
static Vec3 SlopeAt(const std::vector<Vec3>& points, size_t index) {
    const size_t before = index > 0 ? index - 1 : 0, after = std::min(index + 1, points.size() - 1);
    return (points[after] - points[before]) / float(after - before);
}

/// On the cubic from this point to the next, `s` from 0 to 1.
static Vec3 Between(const std::vector<Vec3>& points, size_t index, float s) {
    const float s2 = s * s, s3 = s2 * s;
    return points[index] * (2 * s3 - 3 * s2 + 1) + SlopeAt(points, index) * (s3 - 2 * s2 + s) +
           points[index + 1] * (3 * s2 - 2 * s3) + SlopeAt(points, index + 1) * (s3 - s2);
}

std::vector<Vec3> LineSmoother::SmoothLine(const std::vector<Vec3>& inputPoints, float segmentSize) {
    std::vector<Vec3> line;
    for (size_t index = 0; index < inputPoints.size(); ++index) {
        line.push_back(inputPoints[index]);
        if (index + 1 == inputPoints.size()) break;
        const float fit = Distance(inputPoints[index], inputPoints[index + 1]) / segmentSize;
        const int segments = std::isfinite(fit) ? int(fit) : 0;
        for (int step = 1; step < segments; ++step)
            line.push_back(Between(inputPoints, index, float(step) / float(segments)));
    }
    return line;
}

} // namespace FreePainting
