#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"

namespace Location::SportClub {

/// The body of a thing that falls and bounces. Its solid shape, and the floors and walls that keep it in, are
/// on the object layer "Props", which dolls walk through and fingers don't find.
class PropBody : public Component {
public:
    using Needs = Engine::Companions<Engine::Body>;
    enum class Type { Dynamic, Kinematic };

    void ChangeRigidBodyType(Type type) { rb->SetKinematic(type == Type::Kinematic); }
    void ResetVelocity() { rb->Halt(); }
    /// It stays where it is put.
    void Freeze();
    /// An upward push, unless it is held.
    void Hop(float impulse);

    FIELDS(force)

protected:
    void OnCreated() override;

    Ref<Engine::Body> rb;
    float force = 3; ///< of its pushes
};

class SportBallController : public PropBody {
public:
    /// Down through the basket.
    void StartFalling();
    /// A push towards the object with the tag "BallForcePos"; without one it is at `startPosition` at once.
    void AddForceAtStartPosition(Vec3 startPosition);
    Ref<Engine::Sprite> GetSprite() const;
};

class TrampolinePillowController : public PropBody {
public:
    /// A little hop, each time another.
    void Up();
};

/// It jumps when a doll treads on it.
class PillowCubeController : public PropBody {
public:
    void Up() { Hop(force); }

protected:
    void OnContactEnter(const Engine::Contact& contact) override;
};

} // namespace Location::SportClub
