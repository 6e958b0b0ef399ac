#include "minigames/drawing_art/find_the_doll/doll/DollMoving.h"

#include "framework/services/DelayedCallHandler.h"
#include "minigames/drawing_art/find_the_doll/doll/DollAnimation.h"

namespace ArtClub::FindTheDoll {

using Engine::Tween;

COMPONENT(DollFlipper, Component)
COMPONENT(DollMoving, Component)

constexpr float topSpeed = 2;    // units/s of the quickest doll
constexpr float stepTime = 0.2f; // s onto a prop

void DollFlipper::Flip(bool value) {
    isFlipped = value;
    transform->SetScale({value ? -1.f : 1.f, 1, 1});
}

void DollMoving::OnStarted() { perSpeed = Random::Float(perSpeed, topSpeed); }

void DollMoving::OnFrame() {
    if (inMove || InTriggerObject) return;
    timeToNextMove -= Time::Delta();
    if (timeToNextMove < 0) dollAnimation->SetAnimate(Animation::Walk);
}

void DollMoving::StartRandomMove() {
    if (inMove) return;
    timeToNextMove = secToResetMove;
    MoveToPosition(stayPointsList->GetFreePosition(), {this, &DollMoving::InFinalPosition});
}

void DollMoving::StopRandomMoving() {
    BeginRest();
    KillMoving();
}

void DollMoving::BeginRest() {
    inMove = false;
    timeToNextMove = secToResetMove;
}

void DollMoving::MoveToPosition(StayPoint& point, Callback<> action) {
    inMove = true;
    const float walkAndRest = MoveToPosition(point.Position->Position(), std::move(action)) + secToResetMove;
    stayPointsList->Reserve(point, walkAndRest);
    KOZ::DelayedCallHandler::DelayedCall({this, &DollMoving::BeginRest}, walkAndRest, false);
}

float DollMoving::MoveToPosition(Vec3 point, Callback<> action) {
    const float duration = FixedSpeed(Distance(point));
    Run(Tween::Move(transform, point, duration), std::move(action));
    return duration;
}

float DollMoving::MoveToPositionLocal(Vec3 point, Callback<> action) {
    Run(Tween::MoveLocal(transform, point, stepTime), std::move(action));
    return stepTime;
}

void DollMoving::Run(Tween move, Callback<> action) {
    KillMoving();
    moveRoutine = move.Ease(Engine::Ease::Linear);
    if (action) moveRoutine.Then(std::move(action));
}

void DollMoving::InFinalPosition() {
    inMove = false;
    dollAnimation->SetAnimate(Animation::Stay);
}

float DollMoving::Distance(Vec3 point) {
    const float way = point.x - transform->Position().x;
    XFlip(way > 0);
    return std::abs(way);
}

} // namespace ArtClub::FindTheDoll
