#include "engine/maths/Maths.h"

namespace Engine {

Quaternion operator*(const Quaternion& a, const Quaternion& b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
            a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
}

Vec3 operator*(const Quaternion& turn, Vec3 point) {
    Vec3 axis{turn.x, turn.y, turn.z};
    Vec3 side = Cross(axis, point) * 2;
    return point + side * turn.w + Cross(axis, side);
}

Quaternion Quaternion::About(Vec3 axis, float degrees) {
    axis = axis.Normalized();
    float half = Radians(degrees) / 2, s = std::sin(half);
    return {axis.x * s, axis.y * s, axis.z * s, std::cos(half)};
}

Quaternion Quaternion::FromAngles(Vec3 degrees) {
    if (degrees.x == 0 && degrees.y == 0) return About({0, 0, 1}, degrees.z);
    return About({0, 1, 0}, degrees.y) * About({1, 0, 0}, degrees.x) * About({0, 0, 1}, degrees.z);
}

Quaternion Quaternion::Looking(Vec3 forward, Vec3 up) {
    Vec3 f = forward.Normalized();
    if (f == Vec3{}) return {};
    Vec3 r = Cross(up, f).Normalized();
    if (r == Vec3{})
        r = Cross(std::abs(f.y) < 0.9f ? Vec3{0, 1, 0} : Vec3{0, 0, f.y > 0 ? -1.f : 1.f}, f).Normalized();
    Vec3 u = Cross(f, r);
    float trace = r.x + u.y + f.z;
    if (trace > 0) {
        float s = std::sqrt(trace + 1) * 2;
        return {(u.z - f.y) / s, (f.x - r.z) / s, (r.y - u.x) / s, s / 4};
    }
    if (r.x > u.y && r.x > f.z) {
        float s = std::sqrt(1 + r.x - u.y - f.z) * 2;
        return {s / 4, (u.x + r.y) / s, (f.x + r.z) / s, (u.z - f.y) / s};
    }
    if (u.y > f.z) {
        float s = std::sqrt(1 + u.y - r.x - f.z) * 2;
        return {(u.x + r.y) / s, s / 4, (f.y + u.z) / s, (f.x - r.z) / s};
    }
    float s = std::sqrt(1 + f.z - r.x - u.y) * 2;
    return {(f.x + r.z) / s, (f.y + u.z) / s, s / 4, (r.y - u.x) / s};
}

Vec3 Quaternion::Angles() const {
    Vec3 angles;
    float sinX = 2 * (w * x - y * z);
    if (std::abs(sinX) > 0.99999f) { // looking straight up or down: all of the turn counts as y
        angles = {std::copysign(90.f, sinX), Degrees(2 * std::atan2(y, w)), 0};
    } else {
        angles = {Degrees(std::asin(sinX)), Degrees(std::atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y))),
                  Degrees(std::atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z)))};
    }
    auto wrapped = [](float a) { return a < -1e-4f ? a + 360 : std::max(a, 0.f); };
    return {wrapped(angles.x), wrapped(angles.y), wrapped(angles.z)};
}

Quaternion Quaternion::Normalized() const {
    float length = std::sqrt(x * x + y * y + z * z + w * w);
    return length > 0 ? Quaternion{x / length, y / length, z / length, w / length} : Quaternion{};
}

Quaternion Slerp(const Quaternion& from, Quaternion to, float part) {
    if (part <= 0) return from;
    if (part >= 1) return to;
    float cosine = from.x * to.x + from.y * to.y + from.z * to.z + from.w * to.w;
    if (cosine < 0) {
        cosine = -cosine;
        to = {-to.x, -to.y, -to.z, -to.w};
    }
    float a = 1 - part, b = part;
    if (cosine < 0.9995f) {
        float angle = std::acos(cosine), s = std::sin(angle);
        a = std::sin(a * angle) / s;
        b = std::sin(b * angle) / s;
    }
    return Quaternion{from.x * a + to.x * b, from.y * a + to.y * b, from.z * a + to.z * b,
                      from.w * a + to.w * b}
        .Normalized();
}

Matrix Matrix::Of(Vec3 position, const Quaternion& q, Vec3 scale) {
    if (q.x == 0 && q.y == 0) { // the usual case of a flat world
        float c = 1 - 2 * q.z * q.z, s = 2 * q.w * q.z;
        return {{c * scale.x, s * scale.x, 0}, {-s * scale.y, c * scale.y, 0}, {0, 0, scale.z}, position};
    }
    return {q * Vec3{scale.x, 0, 0}, q * Vec3{0, scale.y, 0}, q * Vec3{0, 0, scale.z}, position};
}

} // namespace Engine
