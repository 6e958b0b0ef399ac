#pragma once

#include <algorithm>

namespace RurerEdar::MusicVideo {

constexpr int ordersPerRow = 10;
constexpr float farthestFloor = 1, nearestFloor = -9; // heights

/// The drawing order of whoever touches the floor at that height. What stands in a nearer row is drawn over
/// the rest, dolls and things alike; within a row `among` decides, from 0 to 9.
inline int OrderOnFloor(float height, int among = 0) {
    constexpr float rowsPerUnit = 10;
    const int row = int((farthestFloor - std::clamp(height, nearestFloor, farthestFloor)) * rowsPerUnit);
    return row * ordersPerRow + among;
}

} // namespace RurerEdar::MusicVideo
