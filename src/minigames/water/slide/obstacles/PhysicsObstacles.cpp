#include "minigames/water/slide/obstacles/PhysicsObstacles.h"

#include "engine/tween/LookTween.h"
#include "minigames/water/slide/movement/Bumping.h"
#include "minigames/water/slide/race/Racing.h"

namespace Game::WaterSlide {

using Engine::CircleCollider;

COMPONENT(PhysicsObstacle, Component)
COMPONENT(BallObstacle, PhysicsObstacle)
COMPONENT(CharacterEnterTrigger, Component)
COMPONENT(DropBallsObstacle, Component)
COMPONENT(ActivateBallsCollidersOnEnter, Component)
COMPONENT(RotatableObstacle, Component)

constexpr float growTime = 0.5f; // s in which a ball that has landed gets solid

void PhysicsObstacle::OnContactEnter(const Engine::Contact& contact) {
    if (contact.isTrigger) return;
    if (contact.object.layer != Layers::Player() && !contact.object.Get<PhysicsObstacle>()) return;

    PlayHitSound(transform->Position());
    const Vec2 away = (transform->Position() - contact.object.transform->Position()).Normalized();
    body->Push(away * forceAmount);
    if (!isDisabling) Start(Vanish());
}

Steps PhysicsObstacle::Vanish() {
    isDisabling = true;
    co_await Seconds(delayForDisable);
    for (const auto& renderer : renderers) Engine::LookTween::Fade(renderer, 0, timeToDisable);
    co_await Seconds(timeToDisable);
    object->SetActive(false);
}

void BallObstacle::TryActivateCollisionWithTween() {
    if (!circleCollider->IsTrigger()) return;
    const float radius = circleCollider->Radius();
    circleCollider->SetTrigger(false);
    circleCollider->SetRadius(0);
    Engine::Tween::To(circleCollider, &CircleCollider::Radius, &CircleCollider::SetRadius, radius, growTime)
        .PhysicsTime();
    body->SetGravityScale(0);
    body->SetVelocity({});
}

void CharacterEnterTrigger::OnContactEnter(const Engine::Contact& contact) {
    if (contact.isTrigger && contact.object.layer == Layers::Player()) OnEnter.Raise();
}

void DropBallsObstacle::OnCreated() {
    for (const auto& ball : balls) ball->DisableCollision();
    characterEnterTrigger->OnEnter.Add(this, &DropBallsObstacle::Drop);
}

void DropBallsObstacle::Drop() {
    characterEnterTrigger->OnEnter.Remove(this, &DropBallsObstacle::Drop);
    animator->Trigger("Open");
    for (const auto& ball : balls) ball->ActivateFalling();
}

void RotatableObstacle::OnPhysicsStep() {
    const float rotation = body->Rotation();
    // Back into its range, also when rounding has left it outside for a second step.
    if (rotation < angleFrom) direction = 1;
    if (rotation > angleTo) direction = -1;
    body->SetRotation(rotation + direction * speed * Time::stepLength);
}

} // namespace Game::WaterSlide
