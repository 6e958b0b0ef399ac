#include "location/core/doll/PersonageMovementController.h"

#include "characters/SkinController.h"
#include "engine/physics/Physics.h"
#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageAnimationController.h"

namespace Location {

using Engine::Tween;

COMPONENT(PersonageMovementController, Component)

constexpr float slowest = 0.9f, fastest = 1.5f;    // units/s
constexpr float softness = 4;                      // units/s²: how fast she starts and stops
constexpr float turnTime = 0.18f;                  // s for turning about
constexpr float narrowest = 60;                    // degrees: flat as she is, nobody sees her edge
constexpr float longestStride = 15;                // units: she goes at least half the club's width, or this
constexpr int mostDraws = 20;                      // for a place that is free and far enough
constexpr float arrived = 0.2f;                    // units, to the sides
constexpr float wayBack = 5;                       // units, when something holds her up
constexpr int patience = 10;                       // physics steps until she turns back
constexpr float stride = 0.3f, farthestDetour = 6; // units
constexpr Vec2 feet{0, 0.2f}, feetSize{1.14f, 0.5f}; // the middle, and a little less than what touches others
constexpr float standingMass = 50;                   // nobody pushes her

void PersonageMovementController::Initialize() {
    if (std::exchange(initialized, true)) return;
    speed = Random::Float(slowest, fastest);
    Rotate(false);
}

// ---- walking about ----

void PersonageMovementController::Head(Vec3 to) {
    pointToMove = {to.x, to.y};
    isMoving = true;
    wayRound = 0;
    desiredVelocity = (Vec2(to) - Vec2(transform->Position())).Normalized() * speed;
    Get<Engine::Body>()->SetMass(1);
    Rotate(to);
}

void PersonageMovementController::StartRandomMoving(Vec3 toPoint) {
    if (initialized && isCanMove) Head(toPoint);
}

void PersonageMovementController::StartRandomMoving() {
    if (!initialized || !isCanMove) return;
    hasTurnedBack = false;
    const Area area = LocationController::PersonageArea();
    const float x = transform->Position().x;
    const float far = std::min((area.xMAX - area.xMIN) / 2, longestStride);
    const auto isGood = [&](Vec3 to) { return std::abs(to.x - x) >= far && IsFree(to); };
    Vec3 to = area.RandomPoint();
    for (int draws = 1; draws < mostDraws && !isGood(to); ++draws) to = area.RandomPoint();
    if (std::abs(to.x - x) < far) to.x = x - area.xMIN > area.xMAX - x ? area.xMIN : area.xMAX;
    Head(to);
}

void PersonageMovementController::StopRandomMoving() {
    isMoving = false;
    velocity = {};
    Get<Engine::Body>()->Halt();
    Get<Engine::Body>()->SetMass(standingMass);
}

/// Something holds her up: turns back, to where there is more room. If that is no way out either, she makes
/// herself thin.
void PersonageMovementController::ReStartRandomMoving() {
    if (std::exchange(hasTurnedBack, true)) return Squeeze(true);
    const Area area = LocationController::PersonageArea();
    const Vec3 at = transform->Position();
    const float back = pointToMove.x > at.x ? -wayBack : wayBack;
    Head(area.Clamp({at.x + back, at.y + (area.yMAX - at.y > at.y - area.yMIN ? wayBack : -wayBack)}));
}

void PersonageMovementController::Squeeze(bool on) {
    isSqueezed = on;
    personageController->EnableObstaclesDetectionCollider(!on);
}

/// Comes to a stop, stands for a while, and walks on.
void PersonageMovementController::Rest() {
    isMoving = false;
    personageController->currentPosition = PersonagePosition::STAY;
    personageController->animationController->SetIdleAnimation();
    personageController->ActivateMoving(2, 4);
}

void PersonageMovementController::OnPhysicsStep() {
    if (!IsWalking() && velocity == Vec2()) return;
    const Vec2 at = transform->Position(), goal = IsWalking() && !IsTurning() ? desiredVelocity : Vec2();
    const float expected = velocity.Length() * Engine::Time::stepLength;
    const bool isHeldUp =
        velocity.Length() > speed / 2 && Distance(std::exchange(oldPosition, at), at) < expected / 5;
    stepsHeldUp = isHeldUp ? stepsHeldUp + 1 : 0;
    const Vec2 change = goal - velocity;
    velocity += change.Normalized() * std::min(change.Length(), softness * Engine::Time::stepLength);
    Get<Engine::Body>()->SetVelocity(velocity);
}

void PersonageMovementController::OnFrame() {
    TurnBody();
    if (!IsWalking()) return;
    const Area area = LocationController::PersonageArea();
    const Vec3 at = transform->Position();
    if (std::exchange(stepsHeldUp, stepsHeldUp > patience ? 0 : stepsHeldUp) > patience)
        ReStartRandomMoving();
    if (isSqueezed && IsFree(at)) Squeeze(false);
    if (at.x > area.xMAX || at.x < area.xMIN) {
        transform->SetPosition(area.Clamp(at));
        StartRandomMoving();
    }
    if (at.y > area.yMAX || at.y < area.yMIN) {
        transform->SetPosition({transform->Position().x, std::clamp(at.y, area.yMIN, area.yMAX)});
        velocity.y = desiredVelocity.y = 0;
        wayRound = -wayRound;
    }
    if (std::abs(pointToMove.x - transform->Position().x) >= arrived) return;
    if (Random::Int(0, 2))
        StartRandomMoving();
    else
        Rest();
}

// ---- past others and furniture ----

/// Nothing solid stands there, but for herself.
bool PersonageMovementController::IsFree(Vec2 at) const {
    for (const auto& thing : Engine::Physics::InCapsule(at + feet, feetSize))
        if (!thing->IsTrigger() && thing->GetBody() != Get<Engine::Body>()) return false;
    return true;
}

/// Up or down, where she sooner gets by; 0 if she can just go on. Two that meet take different sides.
float PersonageMovementController::WayRound() const {
    const Area area = LocationController::PersonageArea();
    const float side = float(direction);
    const Vec2 ahead = Vec2(transform->Position()) + Vec2{stride * side, 0};
    if (IsFree(ahead)) return 0;
    for (float detour = stride; detour < farthestDetour; detour += stride)
        for (const float way : {side, -side}) {
            const Vec2 point = ahead + Vec2{0, way * detour};
            if (point.y <= area.yMAX && point.y >= area.yMIN && IsFree(point)) return way;
        }
    return side;
}

void PersonageMovementController::OnContactStay(const Engine::Contact& contact) {
    if (contact.isTrigger) return;
    if (!isMoving) return Get<Engine::Body>()->Halt(); // whoever pushes her has to go round
    if (wayRound == 0) wayRound = WayRound();
    desiredVelocity.y = wayRound * speed;
}

void PersonageMovementController::OnContactExit(const Engine::Contact& contact) {
    if (isMoving && !contact.isTrigger) Head(pointToMove);
}

// ---- being led ----

float PersonageMovementController::StartMovingTo(Vec3 toPoint, Callback<> then) {
    if (!initialized) return 0;
    const float seconds = Distance(transform->Position(), toPoint) * speed / 2;
    Rotate(toPoint);
    personageController->animationController->SetWalkAnimation();
    StopRandomMoving();
    Tween::Move(transform, LocationController::PersonageArea().Clamp(toPoint), seconds)
        .Ease(Engine::Ease::Linear)
        .Then(std::move(then));
    return seconds;
}

void PersonageMovementController::StopMovingTo() { Tween::KillAll(transform); }

// ---- where she is and looks ----

void PersonageMovementController::Rotate(bool toRight) {
    direction = toRight ? 1 : -1;
    if (toRight)
        personageController->skinsController->Flip();
    else
        personageController->skinsController->ResetFlip();
}

void PersonageMovementController::TurnBody() {
    if (!IsTurning()) return;
    turn = Engine::MoveTowards(turn, direction == 1 ? 180 : 0, 180 * Engine::Time::Delta() / turnTime);
    const float shown = turn < 90 ? turn * narrowest / 90 : 180 - (180 - turn) * narrowest / 90;
    if (skeletonBody) skeletonBody->SetLocalAngles({0, shown, 0});
}

void PersonageMovementController::SetOnPosition(Vec3 point) {
    transform->SetPosition(FreeGround(LocationController::PersonageArea().Clamp(point)));
}

/// The nearest, looked for in growing rings.
Vec2 PersonageMovementController::FreeGround(Vec2 wanted) const {
    if (IsFree(wanted)) return wanted;
    const Area area = LocationController::PersonageArea();
    for (float ring = stride; ring < farthestDetour; ring += stride)
        for (float angle = 0; angle < 2 * Engine::pi; angle += Engine::pi / 6) {
            const Vec2 point = area.Clamp(wanted + Vec2{std::cos(angle), std::sin(angle)} * ring);
            if (IsFree(point)) return point;
        }
    return wanted;
}

} // namespace Location
