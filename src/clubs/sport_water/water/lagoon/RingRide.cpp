#include "clubs/sport_water/water/lagoon/RingRide.h"

#include "engine/tween/Tween.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageController.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location::WaterClub {

using Engine::Ease;
using Engine::Tween;

COMPONENT(MovementLifeBuoyController, Component)
COMPONENT(LifeBuoyTaker, ActivityTaker)

constexpr float startDelay = 1;                   // s
constexpr int firstLeftOut = 26, mostLeftOut = 5; // points of the path that the way back cuts off
constexpr std::string_view toyTag = "Toy";

void MovementLifeBuoyController::OnStarted() {
    for (const Object* point : pathHolder->Children()) forwardPath.push_back(point->transform->Position());
    if (forwardPath.empty()) return Log::Error("The path of the floating ring has no points");

    const int count = int(forwardPath.size());
    const int from = std::min(firstLeftOut, count - 1), to = std::min(from + mostLeftOut, count);
    backPath = forwardPath;
    backPath.erase(backPath.begin() + from, backPath.begin() + to);
    std::ranges::reverse(backPath);
}

// ---- the trip ----

void MovementLifeBuoyController::MoveForward(Activity& target) {
    if (std::exchange(move, true)) return;
    Tween::Follow(transform, {.points = forwardPath}, movementTime)
        .Delay(startDelay)
        .Ease(Ease::Linear)
        .Then(this, [this, rider = Ref(&target)] { MoveBack(rider); });
}

void MovementLifeBuoyController::MoveBack(Ref<Activity> target) {
    Tween::Follow(transform, {.points = backPath}, movementTime)
        .Ease(Ease::Linear)
        .Then(this, [this, target] { Arrive(target); });
}

void MovementLifeBuoyController::Arrive(Ref<Activity> target) {
    move = false;
    const Ref<PersonageController> doll = target ? target->Get<PersonageController>() : nullptr;
    // she may have been taken out of the club meanwhile
    if (!doll || doll->activityComponent->currentTaker != takerComponent)
        return takerComponent->BreakActionForAllActivities();

    const Vec3 inRing = doll->transform->Position();
    doll->LeaveTaker();
    doll->movementController->SetOnFreeGround(inRing); // the ring lies beyond the floor
    doll->GlideFrom(inRing);
}

// ---- toys ----

void MovementLifeBuoyController::OnContactEnter(const Engine::Contact& contact) {
    if (contact.object.tag != toyTag) return;
    ++toysInTheWay;
    Tween::PauseAll(transform);
}

void MovementLifeBuoyController::OnContactExit(const Engine::Contact& contact) {
    if (contact.object.tag == toyTag && --toysInTheWay == 0) Tween::PlayAll(transform);
}

void LifeBuoyTaker::Action(Activity& target) {
    ActivityTaker::Action(target);
    if (target.activityType == ActivityType::PERSONAGE) controller->MoveForward(target);
}

} // namespace Location::WaterClub
