#include "physics3d/Joint3D.h"

namespace Engine {

Joint3D::Joint3D(Hinge3D& of, Thing3D& thing, Thing3D* holder) : hinge(&of), thing(&thing), holder(holder) {
    // Bullet's hinges turn about z.
    btVector3 right, up;
    const btVector3 axis = ToBullet(of.axis == Vec3() ? Vec3(1, 0, 0) : of.axis.Normalized());
    btPlaneSpace1(axis, right, up);
    const Matrix own{FromBullet(right), FromBullet(up), FromBullet(axis),
                     thing.pose.FromWorld() * of.transform->ToWorld(of.anchor)};
    if (!of.held) of.held = (holder ? holder->pose.FromWorld() : Matrix()) * thing.pose.ToWorld() * own;
    constraint = std::make_unique<btHingeConstraint>(
        *thing.rigid, holder ? *holder->rigid : btTypedConstraint::getFixedBody(),
        ToBullet(thing.ToCenter() * own), ToBullet(holder ? holder->ToCenter() * *of.held : *of.held));
    if (of.limits.x < of.limits.y) constraint->setLimit(Radians(of.limits.x), Radians(of.limits.y));
}

/// A motor that runs at the pace at which spring and damper would balance, with no more force than the two
/// have. Unlike a plain torque, it can't overshoot that pace however light the body is.
void Joint3D::Pull(float seconds) {
    const float braking = hinge->damper + hinge->spring * seconds;
    if (!hinge->useSpring || braking <= 0) return constraint->enableMotor(false);
    const btRigidBody &own = constraint->getRigidBodyA(), &other = constraint->getRigidBodyB();
    const btVector3 axis =
        own.getWorldTransform().getBasis() * constraint->getAFrame().getBasis().getColumn(2);
    const float pace = axis.dot(own.getAngularVelocity() - other.getAngularVelocity());
    const float balanced = hinge->spring * (Radians(hinge->target) - constraint->getHingeAngle()) / braking;
    constraint->enableAngularMotor(true, balanced, braking * std::abs(balanced - pace) * seconds);
}

} // namespace Engine
