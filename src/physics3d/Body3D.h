#pragma once

#include "engine/Engine.h"

namespace Engine {

/// Lets an object move in space by the laws of physics, with all colliders on it and below it as one rigid
/// thing. Its place is the transform's: code may put or turn it at any time, and it goes on from there.
/// However fast it is, it passes through nothing.
///
/// While it is disabled its colliders are scenery.
class Body3D : public Component {
public:
    static constexpr bool onlyOne = true;

    Vec3 velocity; ///< units a second
    Vec3 spin;     ///< about the world's axes, degrees a second
    float mass = 1;
    float gravityScale = 1; ///< 0: it hovers
    /// Nothing pushes it and it does not fall. It moves by code and by its velocity, and hits what is on the
    /// way.
    bool kinematic = false;
    bool upright = false;   ///< never turned by physics
    float drag = 0;         ///< how fast it slows down: by about this part each second
    float spinDrag = 0.05f; ///< the same for its spin
    Vec3 weightAt;          ///< its centre of mass, from the middle of its colliders

    /// A push at once: the velocity changes by `impulse` / mass.
    void Push(Vec3 impulse) { velocity += impulse / mass; }
    /// Acts during the next physics step. For a lasting force call it in each `OnPhysicsStep`.
    void AddForce(Vec3 by) { force += by; }
    /// The same push for turns, about the world's axes; it shows with the next physics step.
    void Twist(Vec3 impulse) { twist += impulse; }
    /// Comes to rest; forces that were still to act are forgotten.
    void Halt() { velocity = spin = force = twist = {}; }

    FIELDS(velocity, spin, mass, gravityScale, kinematic, upright, drag, spinDrag, weightAt)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    friend class Thing3D;
    Vec3 force, twist;
};

} // namespace Engine
