#include "minigames/sport/bowling/lane/BowlingBall.h"

namespace Game::Bowling {

using namespace Engine;

COMPONENT(BowlingBall, Component)

constexpr float restSpeed = 0.6f;     // units a second; a slower ball is stuck
constexpr float longestRest = 3;      // s until a stuck ball counts as gone, or the match would hang
constexpr float longestTotter = 1.5f; // s until a pin that still rocks counts as fallen
constexpr float spinByForce = 2;      // degrees a second

void BowlingBall::OnCreated() {
    body = Get<Body3D>();
    transform->SetPosition(defaultPosition);
}

void BowlingBall::SetPosition(float x) {
    transform->SetX(x);
    tellsContact = true;
}

void BowlingBall::Show(bool isPlayer) {
    (isPlayer ? player : opponent).PutOn(*Get<MeshRenderer>());
    SetSeen(true);
}

void BowlingBall::SetSeen(bool seen) {
    for (const auto& ballOrShadow : object->GetAll<Renderer>()) ballOrShadow->SetEnabled(seen);
}

void BowlingBall::Push() {
    isPushed = true;
    ThrowBall.Raise();
}

void BowlingBall::SetForce(float force) {
    throwForce = force;
    Push();
}

void BowlingBall::OnFrame() {
    if (std::exchange(isPushed, false)) Launch();
    if (isRolling) transform->Rotate({0, 0, spinByForce * throwForce * Time::Delta()});
}

void BowlingBall::Launch() {
    const float force = throwForce * body->mass;
    const float girth = 2 * pi * Get<SphereCollider3D>()->Radius();
    body->AddForce({force * Random::Float(-deviation, deviation), 0, force});
    body->Twist({body->velocity.Length() / girth * Time::stepLength, 0, 0});
    isRolling = true;
}

void BowlingBall::OnPhysicsStep() {
    if (transform->Position().y < minimalY)
        timeGone += Time::stepLength;
    else if (isRolling && body->velocity.Length() < restSpeed)
        timeAtRest += Time::stepLength;
    else
        return;
    const float wait = pins->IsAnyTottering() ? longestTotter : timeToResetBall;
    if (timeGone >= wait || timeAtRest >= longestRest) Return();
}

void BowlingBall::Return() {
    body->Halt();
    transform->SetPosition(defaultPosition);
    transform->SetTurn({});
    timeGone = timeAtRest = 0;
    isRolling = tellsContact = false;
    Hide();
    InHole.Raise();
}

void BowlingBall::OnContactEnter3D(const Contact3D&) {
    if (std::exchange(tellsContact, false)) FirstContact.Raise();
}

} // namespace Game::Bowling
