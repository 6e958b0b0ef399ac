#include "clubs/sport_water/water/river/RiverStates.h"

#include "clubs/sport_water/water/bank/Ashore.h"
#include "clubs/sport_water/water/bank/PersonageOnWaterController.h"
#include "clubs/sport_water/water/bank/RideWish.h"
#include "clubs/sport_water/water/river/PersonageLongPoolActionController.h"
#include "clubs/sport_water/water/river/WaterLongPool.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

using enum ActivityType;

constexpr Vec2 inBuoy{0, -0.5f}, onBoard{0, 0.5f}; // her body against the river's way
constexpr int standingOnBoard = 1;                 // in a board's row of movements

static Ref<Activity> FloatOf(const PersonageController& doll) {
    for (const ActivityType kind : WaterLongPoolTaker::floats)
        if (auto held = doll.takerComponent->TryToFindActivity(kind)) return held;
    return nullptr;
}

static std::vector<Vec3> OthersAfloat(const PersonageController& doll) {
    std::vector<Vec3> others;
    for (const auto& rider : World::FindAll<PersonageLongPoolActionController>())
        if (rider->IsRiding() && rider->object != doll.object) others.push_back(rider->transform->Position());
    return others;
}

void WaterLongPoolTakerState::Play(ActivityTaker& river) {
    doll.KillAllMovements();
    const Ref<Activity> held = FloatOf(doll);
    if (!held) return Refuse(river);
    if (IsWished(river)) doll.AddResources(PersonageController::wishReward, river.transform->Position());

    doll.BreakAllActivitiesWithoutTyped(WaterLongPoolTaker::floats);
    held->EnableCollider(false);
    const Vec3 from = doll.transform->Position();
    doll.transform->SetPosition(
        river.Get<WaterLongPoolController>()->PointWithRoom(from, OthersAfloat(doll)));
    ALongPoolObject& rider = *doll.Get<PersonageLongPoolActionController>();
    rider.Initialize(river);
    rider.CorrectPosition();
    rider.StartMove();

    doll.movementController->Rotate(true);
    doll.activityComponent->ChangeSortingOrder(0);
    doll.SetOnTaker(true);
    doll.EnableObstaclesDetectionCollider(false);
    doll.ShowShine(false);
    doll.wishController->HideWishCloud();
    ShowAfloat(held->activityType);
    doll.GlideFrom(from);
}

void WaterLongPoolTakerState::ShowAfloat(ActivityType kind) {
    if (kind == LIFE_BUOY) {
        doll.ChangeSkeletonRootPosition(inBuoy);
        doll.Get<PersonageOnWaterController>()->OnWaterState();
        Show(Move::Loop, ActionsTypes::IN_POOL_MOVE);
    } else {
        doll.ChangeSkeletonRootPosition(onBoard);
        doll.Get<PersonageLongPoolActionController>()->LookFarAway(true);
        Show(Move::Loop, kind, standingOnBoard);
    }
}

void WaterLongPoolTakerState::Refuse(ActivityTaker& river) {
    doll.Get<RideWish>()->Keep(river);
    SendForLifeBuoy(doll, river);
}

void WaterLongPoolTakerState::StopPlay() {
    ATakerState::StopPlay();
    doll.Get<PersonageLongPoolActionController>()->StopMove();
    if (auto buoy = doll.takerComponent->TryToFindActivity(LIFE_BUOY)) buoy->EnableCollider(true);
}

void WaterLongPoolBreakTakerState::Play(ActivityTaker&) {
    // This first: it also ends her hop, which leaves her as large as she was when it began.
    doll.Get<PersonageLongPoolActionController>()->StopMove();
    doll.Get<PersonageLongPoolActionController>()->LookFarAway(false);
    if (auto held = doll.takerComponent->TryToFindActivity()) held->EnableCollider(true);
    doll.BackSkeletonRootPosition();
    doll.StopDelayBreakTakerCoroutine();
    doll.ResetTaker();
    doll.ShowShine(true);
    doll.activityComponent->BackLayer();
    doll.activityComponent->BackSortingOrder();
    doll.SetMaskInteraction(Engine::MaskInteraction::None);
    doll.activityComponent->ResetParent();
    doll.EnableObstaclesDetectionCollider(true);
    doll.Get<PersonageOnWaterController>()->OutOfWaterState();
    doll.BreakAllActivitiesWithoutTyped({LIFE_BUOY});
    doll.animationController->SetIdleAnimation();
    doll.ActivateMoving(2, 4);
}

} // namespace Location::WaterClub
