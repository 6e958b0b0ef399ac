#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"

// What rolls and tumbles on the lane. It is seen from the side: further back is higher up.

namespace Location::SportClub {

/// One way for the ball. A small ball on a low road passes before the pins that stand further back.
struct BallRoadData {
    float ballRadius = 0.5f;
    float roadPosition = 0; ///< local y

    FIELDS(ballRadius, roadPosition)
};

/// What the ball rolls on.
class BowlingBallRoadController : public Component {
public:
    void ResetPosition(float y);
};

/// The ball that rolls in place of the one that she held. It has the tag "Ball", and is inactive at first.
class BowlingBallGameController : public Component {
public:
    /// Sends it off to the left.
    void AddForce() { Get<Engine::Body>()->Push({-force, 0}); }
    /// At rest, where it leaves her hand.
    void ResetPosition();
    void ResetRadius(float radius) { Get<Engine::CircleCollider>()->SetRadius(radius); }
    void ResetForce() { force = Random::Float(forceMin, forceMax); }
    void SetBallColor(Color color) { ballSpriteRenderer->color = color; }

    FIELDS(ballSpriteRenderer, forceMin, forceMax)

protected:
    void OnFieldsSet() override { startPosition = transform->LocalPosition(); }

private:
    Ref<Engine::SpriteRenderer> ballSpriteRenderer;
    float forceMin = 400, forceMax = 400, force = 400;
    Vec3 startPosition;
};

/// A pin. The ball hits it once and rolls on, so that it is never squeezed against the end of the lane.
class SkittleController : public Component {
public:
    Ref<Engine::Collider> ground; ///< on which it stands, with the wall behind

    /// It stands again, at rest.
    void ResetPositionAndRotation();
    void StopVelosity() { Get<Engine::Body>()->Halt(); }
    bool IsShotDown() const;
    /// Sends it away from that.
    void AddForce(const Object& from);

    FIELDS(ground, force)

protected:
    void OnCreated() override;
    void OnContactEnter(const Engine::Contact& contact) override;

private:
    float force = 3; ///< units/s
    Vec3 startPosition, startRotation;
    Ref<Engine::Collider> hitBy;
};

} // namespace Location::SportClub
