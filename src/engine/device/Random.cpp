#include "engine/device/Random.h"

#include <random>

namespace Engine::Random {
namespace {

// PCG32 (O'Neill). The standard library's distributions differ from platform to platform, so none is used.
std::uint64_t state = 0;
bool seeded = false;

std::uint32_t Next() {
    if (!seeded) {
        std::random_device device;
        Seed(std::uint64_t(device()) << 32 | device());
    }
    const std::uint64_t old = state;
    state = old * 6364136223846793005u + 1442695040888963407u;
    const auto mixed = std::uint32_t(((old >> 18) ^ old) >> 27);
    const auto turn = std::uint32_t(old >> 59);
    return mixed >> turn | mixed << (-turn & 31);
}

/// 0 to count - 1.
std::int64_t Below(std::uint64_t count) { return std::int64_t((Next() * count) >> 32); }

} // namespace

void Seed(std::uint64_t seed) {
    seeded = true;
    state = 0;
    Next();
    state += seed;
    Next();
}

float Float(float min, float max) {
#pragma clang fp contract(off) // a fused multiply-add would give other numbers on other processors
    const double part = Next() / 4294967295.0;
    const double scaled = (double(max) - min) * part;
    return float(min + scaled);
}

int Int(int min, int below) {
    const std::int64_t span = std::int64_t(below) - min;
    if (span == 0) return min;
    return int(span > 0 ? min + Below(span) : min - Below(-span));
}

int IntIncluding(int min, int max) {
    if (min > max) std::swap(min, max);
    return int(min + Below(std::int64_t(max) - min + 1));
}

Vec2 InDisc() {
#pragma clang fp contract(off)
    for (;;) {
        const Vec2 point{Float(-1, 1), Float(-1, 1)};
        const float x2 = point.x * point.x, y2 = point.y * point.y;
        if (x2 + y2 <= 1) return point;
    }
}

std::string Uuid() {
    static constexpr char digits[] = "0123456789abcdef";
    std::string uuid = "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx";
    for (char& c : uuid) {
        if (c == 'x') c = digits[Below(16)];
        if (c == 'y') c = digits[8 + Below(4)];
    }
    return uuid;
}

} // namespace Engine::Random
