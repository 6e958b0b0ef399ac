#pragma once

#include "physics3d/Part3D.h"

namespace Engine {

/// What Bullet moves as one: a body with its solid colliders, or a single trigger or piece of scenery. It is
/// made anew whenever what it is made of changes; all that must last is in the components.
class Thing3D {
public:
    /// `head` is the body, or the single collider.
    Thing3D(Component& head, Ref<Body3D> owner, std::vector<Part3D> parts);
    static Thing3D& Of(const btCollisionObject& object) {
        return *static_cast<Thing3D*>(object.getUserPointer());
    }

    /// False when its body or one of its colliders has become another.
    bool IsUpToDate() const;
    /// Takes over a place that code has changed: a free thing is there at once, others go there in this step.
    void Follow();
    void BeginStep();
    /// Hands Bullet the velocity, with which it goes on for the `left` seconds of this step.
    void Launch(float left);
    /// What code moves goes so much of the way that is left.
    void Drive(float part);
    /// Gives velocity and place back to the components.
    void WriteBack();
    /// Draws it between its last two places.
    void Smooth() const;

    Vec3 Velocity() const { return FromBullet(rigid->getLinearVelocity()); }
    /// Of its outermost point, by its spin alone.
    float RimSpeed() const { return rigid->getAngularVelocity().length() * reach; }
    /// From its pose to Bullet's, whose origin is the centre of mass.
    Matrix ToCenter() const { return {.at = -center}; }

    const Ref<Component> head;
    const Ref<Body3D> owner; ///< a trigger's too; none for scenery
    const Ref<Body3D> body;  ///< none for triggers and scenery
    const std::vector<Part3D> parts;
    const bool isFree, isTrigger;
    bool hasMoved = false;
    float thinnest = INFINITY; ///< half the thickness of its thinnest part
    Pose3D pose;               ///< the transform's
    std::unique_ptr<btRigidBody> rigid;

private:
    /// What Bullet can't be told later.
    struct Build {
        bool kinematic, upright;
        float mass;
        Vec3 weightAt;
        bool operator==(const Build&) const = default;
    };
    Build BuildNow() const;
    btTransform Centered() const { return ToBullet(pose.ToWorld() * Matrix{.at = center}); }

    const Build build;
    btCompoundShape shape{false};
    Vec3 center;
    float reach = 0;
    Pose3D before; ///< one step ago
    unsigned version = 0;
};

} // namespace Engine
