#include "engine/maths/Maths.h"

namespace Engine {

namespace {

constexpr float nearDistance = 1e-5f;
constexpr float nearShare = 1e-6f;         // of a number's size
constexpr float shortestSmoothing = 1e-4f; // s

float Dot(const Quaternion& a, const Quaternion& b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }

Quaternion Blend(const Quaternion& a, float ofA, const Quaternion& b, float ofB) {
    return Quaternion{a.x * ofA + b.x * ofB, a.y * ofA + b.y * ofB, a.z * ofA + b.z * ofB,
                      a.w * ofA + b.w * ofB}
        .Normalized();
}

} // namespace

float SignedAngle(Vec2 from, Vec2 to) {
    if (from == Vec2{} || to == Vec2{}) return 0;
    const float cross = Cross(from, to);
    return Degrees(std::atan2(cross == 0 ? 0 : cross, Dot(from, to))); // a minus zero would give -180
}

Vec2 Rotated(Vec2 vector, float degrees) {
    const float c = std::cos(Radians(degrees)), s = std::sin(Radians(degrees));
    return {vector.x * c - vector.y * s, vector.x * s + vector.y * c};
}

Vec3 ClampLength(Vec3 vector, float length) {
    const float own = vector.Length();
    return own > length && own > 0 ? vector * (length / own) : vector;
}
Vec2 ClampLength(Vec2 vector, float length) { return ClampLength(Vec3(vector), length); }

Vec3 MoveTowards(Vec3 from, Vec3 to, float step) {
    return Distance(from, to) <= step ? to : from + ClampLength(to - from, step);
}
Vec2 MoveTowards(Vec2 from, Vec2 to, float step) { return MoveTowards(Vec3(from), Vec3(to), step); }

Vec3 SmoothDamp(Vec3 from, Vec3 to, Vec3& velocity, float smoothTime, float topSpeed, float seconds) {
    smoothTime = std::max(smoothTime, shortestSmoothing);
    const float omega = 2 / smoothTime, x = omega * seconds;
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x); // nearly e to the -x
    const Vec3 change = ClampLength(from - to, topSpeed * smoothTime);
    const Vec3 pull = (velocity + change * omega) * seconds;
    velocity = (velocity - pull * omega) * decay;
    const Vec3 next = from - change + (change + pull) * decay;
    if (Dot(to - from, next - to) <= 0) return next;
    velocity = {};
    return to;
}

Vec2 SmoothDamp(Vec2 from, Vec2 to, Vec2& velocity, float smoothTime, float topSpeed, float seconds) {
    Vec3 inSpace = velocity;
    const Vec2 next = SmoothDamp(Vec3(from), Vec3(to), inSpace, smoothTime, topSpeed, seconds);
    velocity = inSpace;
    return next;
}

float SmoothDamp(float from, float to, float& velocity, float smoothTime, float topSpeed, float seconds) {
    Vec3 inSpace{velocity, 0};
    const Vec3 next = SmoothDamp(Vec3(from, 0), Vec3(to, 0), inSpace, smoothTime, topSpeed, seconds);
    velocity = inSpace.x;
    return next.x;
}

bool NearlyEqual(float a, float b) {
    return std::abs(a - b) <= nearShare * std::max(std::abs(a), std::abs(b));
}
bool NearlyEqual(Vec2 a, Vec2 b) { return Distance(a, b) < nearDistance; }
bool NearlyEqual(Vec3 a, Vec3 b) { return Distance(a, b) < nearDistance; }
bool NearlyEqual(Color a, Color b) {
    const Color apart = a - b;
    return std::hypot(Vec3(apart.r, apart.g, apart.b).Length(), apart.a) < nearDistance;
}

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
    float cosine = Dot(from, to);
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
    return Blend(from, a, to, b);
}

Quaternion Mix(const Quaternion& from, const Quaternion& to, float part) {
    part = std::clamp(part, 0.f, 1.f);
    return Blend(from, 1 - part, to, Dot(from, to) < 0 ? -part : part);
}

Matrix Matrix::Of(Vec3 position, const Quaternion& q, Vec3 scale) {
    if (q.x == 0 && q.y == 0) { // the usual case of a flat world
        float c = 1 - 2 * q.z * q.z, s = 2 * q.w * q.z;
        return {{c * scale.x, s * scale.x, 0}, {-s * scale.y, c * scale.y, 0}, {0, 0, scale.z}, position};
    }
    return {q * Vec3{scale.x, 0, 0}, q * Vec3{0, scale.y, 0}, q * Vec3{0, 0, scale.z}, position};
}

} // namespace Engine
