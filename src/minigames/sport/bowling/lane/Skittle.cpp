#include "minigames/sport/bowling/lane/Skittle.h"

#include "engine/draw/Renderer.h"
#include "engine/tween/Tween.h"
#include "physics3d/Physics3D.h"

namespace Game::Bowling {

using namespace Engine;

COMPONENT(Skittle, Component)

constexpr float footReach = 0.02f;   // units below the foot in which the lane must be
constexpr float fallingLean = 0.85f; // cosine of its angle to the upright
constexpr float comesFrom = 2.4f;    // units above its spot
constexpr float comeTime = 0.3f;     // s

void Skittle::Init() {
    Hide();
    SetInPlay(true);
    isCounted = false;
}

void Skittle::SetInPlay(bool inPlay) {
    SetSeen(inPlay);
    Get<Collider3D>()->SetEnabled(inPlay);
    Body3D& body = *Get<Body3D>();
    body.kinematic = !inPlay;
    body.Halt();
}

void Skittle::SetSeen(bool seen) {
    for (const auto& pinOrShadow : object->GetAll<Renderer>()) pinOrShadow->SetEnabled(seen);
}

void Skittle::SetUp(float wait) {
    if (coming) return;
    SetPosition(startPosition);
    if (isCounted)
        Start(coming, ComeDown(wait));
    else
        Init();
}

Steps Skittle::ComeDown(float wait) {
    isCounted = false;
    co_await Seconds(wait);
    transform->Move({0, comesFrom, 0});
    SetSeen(true);
    co_await Tween::MoveLocal(transform, startPosition, comeTime).Ease(Ease::InQuad);
    Init();
}

void Skittle::SetPosition(Vec3 position) {
    startPosition = position;
    transform->SetLocalPosition(position);
    transform->SetLocalTurn({});
}

bool Skittle::CheckGround() const {
    const Vec3 foot = transform->Position();
    return foot.y > minY && Physics3D::CastRay(foot, -transform->Up(), footReach);
}

bool Skittle::IsFalling() const { return !isCounted && transform->Up().y < fallingLean; }

bool Skittle::IsTottering() const {
    return !isCounted && transform->Position().y > minY && !IsFalling() && !CheckGround();
}

void Skittle::CheckState() {
    if (isCounted) return;
    if (CheckGround()) {
        SetPosition(startPosition);
        Init();
        return;
    }
    OnGround.Raise();
    isCounted = true;
    Hide();
}

} // namespace Game::Bowling
