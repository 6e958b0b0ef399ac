#pragma once

#include "engine/Engine.h"

/// Sums with vectors, for the developers' overlays.
namespace DevOverlay {

namespace Vector2Extensions {

/// Counter-clockwise, with the sine of one angle and the cosine of another, both in radians.
inline Vec2 RotateBy(Vec2 v, float angleOfSine, float angleOfCosine) {
    const float sine = std::sin(angleOfSine), cosine = std::cos(angleOfCosine);
    return {v.x * cosine - v.y * sine, v.x * sine + v.y * cosine};
}
inline Vec2 RotateBy(Vec2 v, float radians) { return RotateBy(v, radians, radians); }

/// In the same direction, on the square from -1 to 1; zero stays zero.
inline Vec2 NormalizeBox(Vec2 v) {
    const float largest = std::max(std::abs(v.x), std::abs(v.y));
    return largest > 0 ? v / largest : v;
}

/// Square to the way from `first` to `second`, divided by the sum of that way's x and y; zero when the sum
/// is.
inline Vec2 GetNormal(Vec2 first, Vec2 second) {
    const Vec2 way = second - first;
    const float sum = way.x + way.y;
    return sum != 0 ? Vec2{-way.y, way.x} / sum : Vec2();
}

} // namespace Vector2Extensions

namespace Vector3Extensions {

constexpr Vec3 Multiply(Vec3 v, Vec3 by) { return v * by; }
constexpr Vec3 Divide(Vec3 v, Vec3 by) { return {v.x / by.x, v.y / by.y, v.z / by.z}; }

inline Vec3 Rotate(Vec3 v, const Engine::Quaternion& turn, Vec3 pivot = {}) {
    return pivot + turn * (v - pivot);
}
inline Vec3 Rotate(Vec3 v, Vec3 degrees, Vec3 pivot = {}) {
    return Rotate(v, Engine::Quaternion::FromAngles(degrees), pivot);
}
inline Vec3 Rotate(Vec3 v, float x, float y, float z, Vec3 pivot = {}) {
    return Rotate(v, Vec3(x, y, z), pivot);
}

/// In the same direction, on the cube from -1 to 1; zero stays zero.
inline Vec3 NormalizeBox(Vec3 v) {
    const float largest = std::max({std::abs(v.x), std::abs(v.y), std::abs(v.z)});
    return largest > 0 ? v / largest : v;
}

} // namespace Vector3Extensions
} // namespace DevOverlay
