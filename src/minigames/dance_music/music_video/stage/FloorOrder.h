#pragma once

#include <algorithm>

namespace RurerEdar::MusicVideo {

constexpr int ordersPerRow = 10;

/// The drawing order of whoever touches the floor at that height. What stands in a nearer row is drawn over
/// the rest, dolls and things alike; within a row `among` decides, from 0 to 9.
inline int OrderOnFloor(float height, int among = 0) {
    constexpr float rowsPerUnit = 10, farthest = 1, nearest = -9;
    const int row = int((farthest - std::clamp(height, nearest, farthest)) * rowsPerUnit);
    return row * ordersPerRow + among;
}

} // namespace RurerEdar::MusicVideo
