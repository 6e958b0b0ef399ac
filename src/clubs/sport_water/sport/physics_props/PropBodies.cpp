#include "clubs/sport_water/sport/physics_props/PropBodies.h"

#include "engine/physics/Physics.h"

namespace Location::SportClub {

COMPONENT(PropBody, Component)
COMPONENT(SportBallController, PropBody)
COMPONENT(TrampolinePillowController, PropBody, Up)
COMPONENT(PillowCubeController, PropBody, Up)

constexpr float fallingSpeed = 5;                       // units/s
constexpr float weakestHop = 0.1f, strongestHop = 0.4f; // impulses

void PropBody::OnCreated() {
    rb = Get<Engine::Body>();
    // Nothing else is ever on that layer, so the two can stay apart.
    Engine::Physics::SetLayersMeet(Engine::Layers::Find("Props"), Engine::Layers::Find("Default"), false);
}

void PropBody::Freeze() {
    ChangeRigidBodyType(Type::Kinematic);
    ResetVelocity();
}

void PropBody::Hop(float impulse) {
    if (!rb->IsKinematic()) rb->Push({0, impulse});
}

void SportBallController::StartFalling() { rb->SetVelocity({0, -fallingSpeed}); }

void SportBallController::AddForceAtStartPosition(Vec3 startPosition) {
    const auto goal = World::FindWithTag("BallForcePos");
    if (!goal) return transform->SetPosition(startPosition);
    rb->Push(Vec2(goal->transform->Position() - transform->Position()).Normalized() * force);
}

Ref<Engine::Sprite> SportBallController::GetSprite() const { return Get<Engine::SpriteRenderer>()->sprite; }

void TrampolinePillowController::Up() { Hop(Random::Float(weakestHop, strongestHop)); }

void PillowCubeController::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag == "Player") Up();
}

} // namespace Location::SportClub
