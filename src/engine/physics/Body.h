#pragma once

#include "engine/physics/Contact.h"

namespace Engine {

class Collider;
class Simulation;
struct Thing;

/// Lets an object move by the laws of physics, with all colliders on it and below it as one rigid thing. Its
/// place is the transform's: code, tweens and parents may move it at any time, and it goes on from there.
///
/// Contacts are told to the object of the collider and to that of its Body, by `OnContactEnter`, `Stay` and
/// `Exit`. While disabled it does not move, and its colliders touch nothing and can't be found; it keeps its
/// velocity. When its object gets inactive, it comes to rest.
class Body : public Component {
public:
    static constexpr bool onlyOne = true;

    /// Nothing pushes a kinematic body and it does not fall: it moves by code and by its own velocity. What
    /// others are to stand on is best moved in `OnPhysicsStep`.
    bool IsKinematic() const { return kinematic; }
    void SetKinematic(bool on) { kinematic = on, isChanged = true; }

    Vec2 Position() const { return transform->Position(); }
    void SetPosition(Vec2 to) { transform->SetPosition({to, transform->Position().z}); }
    /// Degrees; counted on past 360.
    float Rotation() const;
    void SetRotation(float degrees);

    /// In units a second; 100 is the fastest.
    Vec2 Velocity() const { return velocity; }
    void SetVelocity(Vec2 to) { velocity = to; }
    /// Degrees a second.
    float Spin() const { return spin; }
    void SetSpin(float to) { spin = to; }
    void Halt() { velocity = {}, spin = 0; }

    float Mass() const { return mass; }
    void SetMass(float to) { mass = to, isChanged = true; }
    /// 0: it floats; below 0: it rises.
    float GravityScale() const { return gravityScale; }
    void SetGravityScale(float to) { gravityScale = to; }
    /// Never turned by physics.
    void SetUpright(bool on) { upright = on, isChanged = true; }

    /// A push at once: the velocity changes by `impulse` / mass.
    void Push(Vec2 impulse) { velocity += impulse / mass; }
    /// Acts during the next physics step. For a lasting force call it in each `OnPhysicsStep`.
    void AddForce(Vec2 by) { force += by; }

    /// One of its colliders touched this one in the last physics step.
    bool Touches(const Collider& other) const;

    FIELDS(kinematic, upright, mass, gravityScale, velocity, spin)

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void OnDestroyed() override;

private:
    friend class Simulation;

    bool kinematic = false;
    bool upright = false;
    bool isChanged = false; ///< Box2D has to be told of the above or of the mass
    float mass = 1, gravityScale = 1, spin = 0;
    Vec2 velocity, force;
    Thing* thing = nullptr;
};

} // namespace Engine
