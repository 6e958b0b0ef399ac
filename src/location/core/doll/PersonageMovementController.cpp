#include "location/core/doll/PersonageMovementController.h"

#include "characters/SkinController.h"
#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageAnimationController.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageMovementController, Component)

constexpr float slowest = 0.9f, fastest = 1.5f; // units/s
constexpr float longestStride = 15;             // units: she goes at least half the club's width, or this
constexpr int mostDraws = 20;                   // for a place far enough
constexpr float arrived = 0.1f;                 // units, to the sides
constexpr float wayBack = 5;                    // units, when something holds her up
constexpr int patience = 10;                    // physics steps until she turns back
constexpr float evading = 0.5f, fastestEvading = 5;

void PersonageMovementController::Initialize() {
    if (std::exchange(initialized, true)) return;
    speed = Random::Float(slowest, fastest);
    Rotate(false);
}

// ---- walking about ----

void PersonageMovementController::Head(Vec3 to) {
    pointToMove = {to.x, to.y};
    isMoving = true;
    desiredVelocity = memoriedVelocity = (Vec2(to) - Vec2(transform->Position())).Normalized() * speed;
    Rotate(to);
}

void PersonageMovementController::StartRandomMoving(Vec3 toPoint) {
    if (initialized && isCanMove) Head(toPoint);
}

void PersonageMovementController::StartRandomMoving() {
    if (!initialized || !isCanMove) return;
    const Area area = LocationController::PersonageArea();
    const float x = transform->Position().x;
    const float stride = std::min((area.xMAX - area.xMIN) / 2, longestStride);
    Vec3 to = area.RandomPoint();
    for (int draws = 1; draws < mostDraws && std::abs(to.x - x) < stride; ++draws) to = area.RandomPoint();
    if (std::abs(to.x - x) < stride) to.x = x - area.xMIN > area.xMAX - x ? area.xMIN : area.xMAX;
    Head(to);
}

void PersonageMovementController::StopRandomMoving() {
    isMoving = false;
    desiredVelocity = {};
    Get<Engine::Body>()->Halt();
}

/// Something holds her up: turns back, to where there is more room.
void PersonageMovementController::ReStartRandomMoving() {
    const Area area = LocationController::PersonageArea();
    const Vec3 at = transform->Position();
    const float back = pointToMove.x > at.x ? -wayBack : wayBack;
    Head({at.x + back, at.y + (area.yMAX - at.y > at.y - area.yMIN ? wayBack : -wayBack)});
}

void PersonageMovementController::OnPhysicsStep() {
    if (!IsWalking()) return;
    const Vec3 at = transform->Position();
    const float expected = speed * Engine::Time::stepLength;
    stepsHeldUp = Distance(std::exchange(oldPosition, at), at) < expected / 10 ? stepsHeldUp + 1 : 0;
    Get<Engine::Body>()->SetVelocity(desiredVelocity);
}

void PersonageMovementController::OnFrame() {
    if (!IsWalking()) return;
    const Area area = LocationController::PersonageArea();
    const Vec3 at = transform->Position();
    if (stepsHeldUp > patience) {
        stepsHeldUp = 0;
        ReStartRandomMoving();
    }
    if (at.x > area.xMAX || at.x < area.xMIN) {
        CorrectPosition();
        StartRandomMoving();
    }
    if (at.y > area.yMAX || at.y < area.yMIN) {
        desiredVelocity.y += at.y > area.yMAX ? -0.01f : 0.01f;
        transform->SetPosition({transform->Position().x, std::clamp(at.y, area.yMIN, area.yMAX)});
    }
    if (std::abs(pointToMove.x - transform->Position().x) >= arrived) return;
    if (Random::Int(0, 2)) return StartRandomMoving();
    StopRandomMoving(); // a little rest
    personageController->currentPosition = PersonagePosition::STAY;
    personageController->animationController->SetIdleAnimation();
    personageController->ActivateMoving(2, 4);
}

void PersonageMovementController::OnContactStay(const Engine::Contact& contact) {
    if (!isMoving || contact.isTrigger) return;
    const bool isAbove = contact.object.transform->Position().y > transform->Position().y;
    if (isAbove && desiredVelocity.y > -fastestEvading)
        desiredVelocity.y -= evading;
    else if (!isAbove && desiredVelocity.y < fastestEvading)
        desiredVelocity.y += evading;
}

void PersonageMovementController::OnContactExit(const Engine::Contact& contact) {
    if (isMoving && !contact.isTrigger) desiredVelocity = memoriedVelocity;
}

// ---- being led ----

float PersonageMovementController::StartMovingTo(Vec3 toPoint, Callback<> then) {
    if (!initialized) return 0;
    const float seconds = Distance(transform->Position(), toPoint) * speed / 2;
    Rotate(toPoint);
    personageController->animationController->SetWalkAnimation();
    isMoving = false;
    Tween::Move(transform, LocationController::PersonageArea().Clamp(toPoint), seconds)
        .Ease(Engine::Ease::Linear)
        .Then(std::move(then));
    return seconds;
}

void PersonageMovementController::StopMovingTo() { Tween::KillAll(transform); }

// ---- where she is and looks ----

void PersonageMovementController::Rotate(bool toRight) {
    direction = toRight ? 1 : -1;
    if (skeletonBody) skeletonBody->SetLocalAngles({0, toRight ? 180.f : 0.f, 0});
    if (toRight)
        personageController->skinsController->Flip();
    else
        personageController->skinsController->ResetFlip();
}

void PersonageMovementController::SetOnPosition(Vec3 point) {
    transform->SetPosition(Vec2(LocationController::PersonageArea().Clamp(point)));
}

} // namespace Location
