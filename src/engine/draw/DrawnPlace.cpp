/*
 * Lets transforms be drawn away from where they stand: Set stores a matrix in world space and
 * points the transform at it, DrawnPlace applies the nearest one found going up the parents, and
 * Renew unhooks them all.
 */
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

void Add(Transform& body, Vec3 shift, const Matrix& turn) {
    if (used == shifts.size()) shifts.emplace_back();
    Shift& one = shifts[used++];
    one = {&body, turn};
    const Vec3 at = body.Position();
    // Makes the body turn about its own position: at (2, 0) with a quarter turn and shift (1, 0),
    // `at` becomes (3, 0) - (0, 2) = (3, -2), which brings the body to (3, 0).
    one.matrix.at = at + shift - turn.Direction(at);
    body.drawnShift = &one.matrix;
}

} // namespace

Event<> Smoothing::onRenew;

void Smoothing::Set(Transform& body, Vec2 shift, float turn) {
    if (turn == 0) return Add(body, shift, {});
    const float c = std::cos(Radians(turn)), s = std::sin(Radians(turn));
    Add(body, shift, {.right = {c, s}, .up = {-s, c}});
}

void Smoothing::Set(Transform& body, Vec3 shift, const Quaternion& turn) {
    Add(body, shift, Matrix::Of({}, turn, {1, 1, 1}));
}

void Smoothing::Renew() {
    for (size_t i = 0; i < used; ++i)
        if (shifts[i].body) shifts[i].body->drawnShift = nullptr;
    used = 0;
    onRenew.Raise();
}

Matrix DrawnPlace(const Transform& transform) {
    if (used == 0) return transform.World();
    for (const Transform* one = &transform; one; one = one->Parent())
        if (one->drawnShift) return *one->drawnShift * transform.World();
    return transform.World();
}

} // namespace Engine
