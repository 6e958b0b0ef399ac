#pragma once

#include <algorithm>
#include <cmath>

namespace Engine {

constexpr float pi = 3.14159265358979f;
constexpr float Radians(float degrees) { return degrees * (pi / 180); }
constexpr float Degrees(float radians) { return radians * (180 / pi); }

/// Between `from` (part 0) and `to` (part 1); part is held within 0 to 1. Exactly `to` at 1.
template <class T> T Mix(const T& from, const T& to, float part) {
    if (part <= 0) return from;
    if (part >= 1) return to;
    return from + (to - from) * part;
}

/// The part at which `Mix(from, to, part)` gives `value`, held within 0 to 1. 0 when the two are equal.
constexpr float InverseLerp(float from, float to, float value) {
    return from == to ? 0 : std::clamp((value - from) / (to - from), 0.f, 1.f);
}

/// Moves from one number towards another by at most `step`.
inline float MoveTowards(float from, float to, float step) {
    return std::abs(to - from) <= step ? to : from + (to > from ? step : -step);
}

struct Vec2 {
    float x = 0, y = 0;

    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
    constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vec2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    Vec2& operator*=(float f) { return *this = *this * f; }
    constexpr bool operator==(const Vec2&) const = default;

    float Length() const { return std::hypot(x, y); }
    constexpr float LengthSquared() const { return x * x + y * y; }
    /// Length 1 in the same direction; zero stays zero.
    Vec2 Normalized() const {
        float length = Length();
        return length > 1e-5f ? *this / length : Vec2{};
    }
};

constexpr float Dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }
inline float Distance(Vec2 a, Vec2 b) { return (a - b).Length(); }
/// Degrees by which `from` must turn to point like `to`: -180 to 180, counter-clockwise positive. 0 when one
/// is zero.
float SignedAngle(Vec2 from, Vec2 to);
/// Turned counter-clockwise.
Vec2 Rotated(Vec2 vector, float degrees);

/// x right, y up, z away from the viewer.
struct Vec3 {
    float x = 0, y = 0, z = 0;

    constexpr Vec3() = default;
    constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
    constexpr operator Vec2() const { return {x, y}; }

    constexpr Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
    constexpr Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
    constexpr Vec3 operator*(Vec3 o) const { return {x * o.x, y * o.y, z * o.z}; }
    constexpr Vec3 operator*(float f) const { return {x * f, y * f, z * f}; }
    constexpr Vec3 operator/(float f) const { return {x / f, y / f, z / f}; }
    constexpr Vec3 operator-() const { return {-x, -y, -z}; }
    Vec3& operator+=(Vec3 o) { return *this = *this + o; }
    Vec3& operator-=(Vec3 o) { return *this = *this - o; }
    Vec3& operator*=(float f) { return *this = *this * f; }
    constexpr bool operator==(const Vec3&) const = default;

    constexpr float LengthSquared() const { return x * x + y * y + z * z; }
    float Length() const { return std::sqrt(LengthSquared()); }
    Vec3 Normalized() const {
        float length = Length();
        return length > 1e-5f ? *this / length : Vec3{};
    }
};

constexpr float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
constexpr Vec3 Cross(Vec3 a, Vec3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
inline float Distance(Vec3 a, Vec3 b) { return (a - b).Length(); }

/// Shortened to `length` when it is longer.
Vec2 ClampLength(Vec2 vector, float length);
Vec3 ClampLength(Vec3 vector, float length);
/// Moves along the straight line by at most `step`.
Vec2 MoveTowards(Vec2 from, Vec2 to, float step);
Vec3 MoveTowards(Vec3 from, Vec3 to, float step);

/// One step of `seconds` of a spring that brings `from` to `to` in about `smoothTime`, never faster than
/// `topSpeed` and never beyond. The caller keeps `velocity` from step to step.
float SmoothDamp(float from, float to, float& velocity, float smoothTime, float topSpeed, float seconds);
Vec2 SmoothDamp(Vec2 from, Vec2 to, Vec2& velocity, float smoothTime, float topSpeed, float seconds);
Vec3 SmoothDamp(Vec3 from, Vec3 to, Vec3& velocity, float smoothTime, float topSpeed, float seconds);

/// Red, green, blue and opacity, 0 to 1 each.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    constexpr Color operator+(Color o) const { return {r + o.r, g + o.g, b + o.b, a + o.a}; }
    constexpr Color operator-(Color o) const { return {r - o.r, g - o.g, b - o.b, a - o.a}; }
    constexpr Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr Color operator*(float f) const { return {r * f, g * f, b * f, a * f}; }
    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr bool operator==(const Color&) const = default;
};

/// Equal but for rounding: numbers to a millionth of their size, points and colours within 0.00001.
bool NearlyEqual(float a, float b);
bool NearlyEqual(Vec2 a, Vec2 b);
bool NearlyEqual(Vec3 a, Vec3 b);
bool NearlyEqual(Color a, Color b);

/// An upright rectangle: its lower left corner and its size.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    static Rect Between(Vec2 a, Vec2 b) {
        return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(a.x - b.x), std::abs(a.y - b.y)};
    }
    constexpr Vec2 Min() const { return {x, y}; }
    constexpr Vec2 Max() const { return {x + width, y + height}; }
    constexpr Vec2 Size() const { return {width, height}; }
    constexpr Vec2 Center() const { return {x + width / 2, y + height / 2}; }
    constexpr bool Contains(Vec2 p) const {
        return p.x >= x && p.y >= y && p.x < x + width && p.y < y + height;
    }
    constexpr bool Overlaps(const Rect& o) const {
        return x < o.x + o.width && o.x < x + width && y < o.y + o.height && o.y < y + height;
    }
    /// The smallest rectangle around both.
    Rect With(const Rect& o) const {
        Vec2 low{std::min(x, o.x), std::min(y, o.y)};
        Vec2 high{std::max(x + width, o.x + o.width), std::max(y + height, o.y + o.height)};
        return Between(low, high);
    }
    constexpr bool operator==(const Rect&) const = default;
};

/// A turn in space.
struct Quaternion {
    float x = 0, y = 0, z = 0, w = 1;

    /// Angles in degrees; turned about z first, then x, then y.
    static Quaternion FromAngles(Vec3 degrees);
    /// Looks along `forward` with its top towards `up`.
    static Quaternion Looking(Vec3 forward, Vec3 up = {0, 1, 0});
    static Quaternion About(Vec3 axis, float degrees);
    /// Each angle from 0 up to 360.
    Vec3 Angles() const;
    constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }
    Quaternion Normalized() const;
    constexpr bool operator==(const Quaternion&) const = default;
};

Quaternion operator*(const Quaternion& a, const Quaternion& b);
Vec3 operator*(const Quaternion& turn, Vec3 point);
/// The shortest way round; `part` is held within 0 to 1.
Quaternion Slerp(const Quaternion& from, Quaternion to, float part);
/// The same way, component by component and then normalised: not at an even pace, but neither turn needs to
/// be normalised.
Quaternion Mix(const Quaternion& from, const Quaternion& to, float part);

/// Where a thing's own axes and its origin lie in another space.
struct Matrix {
    Vec3 right{1, 0, 0}, up{0, 1, 0}, forward{0, 0, 1}, at;

    static Matrix Of(Vec3 position, const Quaternion& turn, Vec3 scale);
    constexpr Vec3 Direction(Vec3 v) const { return right * v.x + up * v.y + forward * v.z; }
    constexpr Vec3 operator*(Vec3 point) const { return Direction(point) + at; }
    constexpr Matrix operator*(const Matrix& m) const {
        return {Direction(m.right), Direction(m.up), Direction(m.forward), *this * m.at};
    }
};

} // namespace Engine
