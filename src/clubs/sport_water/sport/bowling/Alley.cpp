#include "clubs/sport_water/sport/bowling/Alley.h"

#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(BowlingBallRoadController, Component)
COMPONENT(BowlingBallGameController, Component)
COMPONENT(SkittleController, Component)

constexpr float downFrom = 80; // degrees to either side
constexpr int pinSound = 2;    // of HIT_BALL

void BowlingBallRoadController::ResetPosition(float y) {
    const Vec3 at = transform->LocalPosition();
    transform->SetLocalPosition({at.x, y, at.z});
}

void BowlingBallGameController::ResetPosition() {
    transform->SetLocalPosition(startPosition);
    Get<Engine::Body>()->Halt();
}

void SkittleController::OnCreated() {
    startPosition = transform->LocalPosition();
    startRotation = transform->LocalAngles();
}

void SkittleController::ResetPositionAndRotation() {
    transform->SetLocalPosition(startPosition);
    transform->SetLocalAngles(startRotation);
    StopVelosity();
    if (const auto ball = std::exchange(hitBy, nullptr)) Get<Engine::Collider>()->Ignore(*ball, false);
}

bool SkittleController::IsShotDown() const {
    return std::abs(std::remainder(transform->Angles().z, 360.f)) >= downFrom;
}

void SkittleController::AddForce(const Object& from) {
    const Vec2 away = transform->Position() - from.transform->Position();
    Get<Engine::Body>()->SetVelocity(away.Normalized() * force);
}

void SkittleController::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != "Ball") return;
    LocationSounds::PlayAt(*this, ActionsTypes::HIT_BALL, pinSound, false);
    hitBy = &contact.collider;
    contact.own.Ignore(contact.collider);
}

} // namespace Location::SportClub
