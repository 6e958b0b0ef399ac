#include "minigames/sport/soccer/field/Ball.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/audio/AudioController.h"
#include "minigames/sport/soccer/field/AudioMaterials.h"

namespace Game::SportClub::Soccer::Scripts {

using namespace AudioMaterials::BallSounds;
using ::Game::Scripts::Extensions::EnumerableExtensions;
using KOZ::AudioController;

COMPONENT(Ball, Component)
COMPONENT(BallLandingSoundPlayer, Component)
COMPONENT(BallStuckSolver, Component)

constexpr float kickVolume = 1.3f;
constexpr double betweenHits = 0.15; // s at least; a ball between both dolls is kicked in each step
constexpr double passTime = 0.8;     // s until it is above her head, and past her

void Ball::Kick(Vec2 force) {
    if (Time::Now() >= nextHit) {
        nextHit = Time::Now() + betweenHits;
        AudioController::PlaySound(EnumerableExtensions::GetRandomElement(ballHits), KOZ::StreamGroup::FX,
                                   kickVolume);
    }
    body->AddForce(force);
    particleSystem->Play();
}

void Ball::KickOver(Ref<Engine::Collider> doll, Vec2 force) {
    StopPassing();
    passed = doll;
    passesUntil = Time::Now() + passTime;
    Get<Engine::Collider>()->Ignore(*passed);
    body->Halt();
    Kick(force);
}

void Ball::StopPassing() {
    if (passed) Get<Engine::Collider>()->Ignore(*passed, false);
    passed = nullptr;
}

void Ball::OnPhysicsStep() {
    if (Time::Now() >= passesUntil) StopPassing();
}

void Ball::RespawnAt(Vec3 position) {
    body->Halt();
    transform->SetPosition(position);
}

void Ball::Beckon(bool does) {
    if (!does)
        rings->Stop();
    else if (!rings->IsPlaying())
        rings->Play();
}

void BallLandingSoundPlayer::OnPhysicsStep() {
    const bool isGrounded = groundChecker->IsGrounded();
    if (isGrounded && !isPrevGrounded)
        AudioController::PlaySound(EnumerableExtensions::GetRandomElement(ballLandings));
    isPrevGrounded = isGrounded;
}

void BallStuckSolver::OnContactEnter(const Engine::Contact& contact) {
    if (const auto entity = EntityOf(contact.object)) currentEntities.push_back(*entity);
}

void BallStuckSolver::OnContactExit(const Engine::Contact& contact) {
    const auto found = std::find(currentEntities.begin(), currentEntities.end(), EntityOf(contact.object));
    if (found != currentEntities.end()) currentEntities.erase(found);
}

bool BallStuckSolver::IsTryingSolve() const {
    return std::ranges::all_of(
        entities, [this](Entities entity) { return std::ranges::count(currentEntities, entity) > 0; });
}

void BallStuckSolver::OnPhysicsStep() {
    if (IsTryingSolve()) ball->Kick(Random::Float(0, 1) < 0.5f ? forceVectorFrom : forceVectorTo);
}

} // namespace Game::SportClub::Soccer::Scripts
