#pragma once

// Obstacles that are simply in the way.

#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

/// Bounces away from the player and from others of its kind, and then fades. The rival only shoves it.
class PhysicsObstacle : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override;

protected:
    Ref<Engine::Body> body;

private:
    Steps Vanish();

    float forceAmount = 2;
    std::vector<Ref<Engine::SpriteRenderer>> renderers;
    float delayForDisable = 1; ///< s from the first hit until it fades
    float timeToDisable = 1;   ///< s that it fades
    bool isDisabling = false;
    FIELDS(body, forceAmount, renderers, delayForDisable, timeToDisable)
};

/// One that first falls onto the slide.
class BallObstacle : public PhysicsObstacle {
public:
    void DisableCollision() { circleCollider->SetTrigger(true); }
    void ActivateFalling() { body->SetGravityScale(1); }
    /// Lands, unless it has already. It gets solid from the middle outwards, so nobody is flung away.
    void TryActivateCollisionWithTween();

private:
    Ref<Engine::CircleCollider> circleCollider;
    FIELDS(circleCollider)
};

/// Tells when the player comes.
class CharacterEnterTrigger : public Component {
public:
    Event<> OnEnter;
    void OnContactEnter(const Engine::Contact& contact) override;
};

/// Lets its balls fall, once.
class DropBallsObstacle : public Component {
public:
    void OnCreated() override;

private:
    void Drop();

    std::vector<Ref<BallObstacle>> balls;
    Ref<CharacterEnterTrigger> characterEnterTrigger;
    Ref<Engine::Animator> animator; ///< with the clip "Open"
    FIELDS(balls, characterEnterTrigger, animator)
};

/// Where falling balls land.
class ActivateBallsCollidersOnEnter : public TriggerFor<BallObstacle> {
    void OnEntered(BallObstacle& ball, const Engine::Contact&) override {
        ball.TryActivateCollisionWithTween();
    }
};

/// Swings to and fro. It has to begin between its two angles.
class RotatableObstacle : public Component {
public:
    void OnPhysicsStep() override;

private:
    Ref<Engine::Body> body;
    float angleFrom = 0, angleTo = 0; ///< degrees
    float speed = 0;                  ///< degrees/s
    float direction = 1;
    FIELDS(body, angleFrom, angleTo, speed)
};

} // namespace Game::WaterSlide
