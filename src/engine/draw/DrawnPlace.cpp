#include "engine/draw/DrawnPlace.h"

#include <deque>

namespace Engine {

namespace {

struct Shift {
    Ref<Transform> body;
    Matrix matrix;
};
std::deque<Shift> shifts; // transforms point into it
size_t used = 0;

} // namespace

void Smoothing::Set(Transform& body, Vec2 shift, float turn) {
    if (used == shifts.size()) shifts.emplace_back();
    Shift& one = shifts[used++];
    one.body = &body;
    one.matrix = Matrix();
    if (turn != 0) {
        const float c = std::cos(Radians(turn)), s = std::sin(Radians(turn));
        one.matrix.right = {c, s};
        one.matrix.up = {-s, c};
    }
    const Vec3 at = body.Position();
    one.matrix.at = at + Vec3(shift) - one.matrix.Direction(at);
    body.drawnShift = &one.matrix;
}

void Smoothing::Clear() {
    for (size_t i = 0; i < used; ++i)
        if (shifts[i].body) shifts[i].body->drawnShift = nullptr;
    used = 0;
}

Matrix DrawnPlace(const Transform& transform) {
    if (used == 0) return transform.World();
    for (const Transform* one = &transform; one; one = one->Parent())
        if (one->drawnShift) return *one->drawnShift * transform.World();
    return transform.World();
}

} // namespace Engine
