#pragma once

#include "engine/events/Callback.h"
#include "engine/maths/Maths.h"

#include <vector>

namespace Engine {

/// A way through points, for `Tween::Follow`. It begins where the mover stands, unless that is the first
/// point already.
struct Path {
    enum class Bend {
        Smooth,   ///< a curve through all points
        Straight, ///< from point to point
        Bezier,   ///< three points for each section: two that pull at it, and its end
    };

    std::vector<Vec3> points;
    Bend bend = Bend::Smooth;
    bool local = false; ///< the points are places in the mover's parent
    /// Told of each way point as it is reached, one by one: 0 at the start.
    Callback<int> onPoint = {};
};

/// The same way, measured, so that it can be walked at an even speed.
class MeasuredPath {
public:
    MeasuredPath() = default;
    MeasuredPath(Vec3 from, const Path& path);

    float Length() const { return reached.empty() ? 0 : reached.back(); }
    /// After a part (0 to 1) of its length; beyond that it goes straight on.
    Vec3 At(double part) const;
    /// The way points reached after a part of the length: 1 for the start alone.
    int PointsReached(double part) const;

private:
    int Sections() const;
    Vec3 InSection(int section, float part) const;

    std::vector<Vec3> points;
    Path::Bend bend = Path::Bend::Smooth;
    std::vector<float> reached; ///< length of the way up to each sample
};

} // namespace Engine
