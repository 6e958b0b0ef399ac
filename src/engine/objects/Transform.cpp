/*
 * Works out places in the world only when asked: setters change local values and call `MarkStale`,
 * and the next `World` or `Version` rebuilds the matrix through `Refresh`, parents first. A
 * placement may shift the origin or fill in the whole place, which then leaves the parent out.
 * `Turn`, `WorldScale` and `ToLocal` don't read the cached matrix but walk up the parents.
 */
#include "engine/objects/Transform.h"

#include "engine/objects/Object.h"

namespace Engine {

COMPONENT(Transform, Component)

namespace {

Vec3 Divide(Vec3 a, Vec3 by) { return {by.x ? a.x / by.x : 0, by.y ? a.y / by.y : 0, by.z ? a.z / by.z : 0}; }

} // namespace

Maybe<Transform> Transform::Parent() const {
    const Object* parent = object->Parent();
    return parent ? parent->transform : nullptr;
}

void Transform::Refresh() const {
    Vec3 at = LocalPosition(), size = scale;
    Quaternion turned = turn;
    bool isPlaced = placement && placement->Place(at, turned, size);
    const Transform* parent = isPlaced ? nullptr : Parent();
    world = parent ? parent->World() * Matrix::Of(at, turned, size) : Matrix::Of(at, turned, size);
    stale = false;
    ++version;
}

void Transform::MarkStale() const {
    if (stale) return;
    // Set before the loops, so that followers in a circle end at the check above.
    stale = true;
    for (Object* child : object->Children()) child->transform->MarkStale();
    for (const Ref<Transform>& follower : followers)
        if (follower) follower->MarkStale();
}

void Transform::SetPlacement(const Placement* by) {
    placement = by;
    MarkStale();
}

void Transform::SetLocalPosition(Vec3 to) {
    // `LocalPosition` adds the origin again: with origin 5, setting 7 stores 2 and reads as 7.
    if (placement) to = to - placement->Origin();
    if (to == position) return;
    position = to;
    MarkStale();
}

void Transform::SetPosition(Vec3 to) {
    const Transform* parent = Parent();
    SetLocalPosition(parent ? parent->ToLocal(to) : to);
}

void Transform::SetLocalAngles(Vec3 degrees) {
    // Kept as given, since `turn` can't tell 370 degrees from 10.
    angles = degrees;
    turn = Quaternion::FromAngles(degrees);
    MarkStale();
}

void Transform::SetLocalTurn(const Quaternion& to) {
    turn = to.Normalized();
    angles = turn.Angles();
    MarkStale();
}

void Transform::Rotate(Vec3 degrees) {
    if (degrees.x == 0 && degrees.y == 0 && angles.x == 0 && angles.y == 0)
        SetLocalAngles({0, 0, angles.z + degrees.z}); // flat turns keep counting past 360
    else
        SetLocalTurn(turn * Quaternion::FromAngles(degrees));
}

Quaternion Transform::Turn() const {
    const Transform* parent = Parent();
    Vec3 at, size;
    Quaternion turned = turn;
    if (placement && placement->Place(at, turned, size)) return turned;
    return parent ? parent->Turn() * turned : turned;
}

void Transform::SetTurn(const Quaternion& to) {
    const Transform* parent = Parent();
    // The world turn is the parent's times its own, so the parent's is undone first: 90 degrees
    // about z under a parent at 30 leaves 60.
    SetLocalTurn(parent ? parent->Turn().Inverse() * to : to);
}

void Transform::SetScale(Vec3 to) {
    if (to == scale) return;
    scale = to;
    MarkStale();
}

Vec3 Transform::WorldScale() const {
    Vec3 at, size = scale;
    Quaternion turned;
    if (placement && placement->Place(at, turned, size)) return size;
    const Transform* parent = Parent();
    // Multiplied axis by axis; turns between the two are not considered.
    return parent ? parent->WorldScale() * size : size;
}

Vec3 Transform::ToLocal(Vec3 point) const {
    Vec3 at = LocalPosition(), size = scale;
    Quaternion turned = turn;
    bool isPlaced = placement && placement->Place(at, turned, size);
    const Transform* parent = isPlaced ? nullptr : Parent();
    // Undone from the outermost parent inwards, then place, turn and scale: without a turn, point
    // 14 for a place at 10 with scale 2 gives 2.
    if (parent) point = parent->ToLocal(point);
    return Divide(turned.Inverse() * (point - at), size);
}

} // namespace Engine
