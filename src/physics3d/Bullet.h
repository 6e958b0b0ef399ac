#pragma once

#include "engine/Engine.h"

#include <btBulletDynamicsCommon.h>

// Between our numbers and Bullet's. Only this module's own source files see Bullet.
namespace Engine {

inline btVector3 ToBullet(Vec3 v) { return {v.x, v.y, v.z}; }
inline Vec3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
inline Quaternion FromBullet(const btQuaternion& q) { return {q.x(), q.y(), q.z(), q.w()}; }

/// A place and a turn, without scale.
struct Pose3D {
    Vec3 at;
    Quaternion turn;

    static Pose3D Of(const Transform& transform) { return {transform.Position(), transform.Turn()}; }
    Matrix ToWorld() const { return Matrix::Of(at, turn, {1, 1, 1}); }
    Matrix FromWorld() const { return Matrix::Of(turn.Inverse() * -at, turn.Inverse(), {1, 1, 1}); }
    bool operator==(const Pose3D&) const = default;
};

/// The matrix has no scale.
inline btTransform ToBullet(const Matrix& m) {
    const btMatrix3x3 rows(ToBullet(m.right), ToBullet(m.up), ToBullet(m.forward));
    return btTransform(rows.transpose(), ToBullet(m.at));
}

} // namespace Engine
