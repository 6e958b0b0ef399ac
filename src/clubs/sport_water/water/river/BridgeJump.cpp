#include "clubs/sport_water/water/river/BridgeJump.h"

#include "clubs/sport_water/water/bank/Ashore.h"
#include "clubs/sport_water/water/bank/PersonageHillsActionController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

COMPONENT(BridgePointTaker, ActivityTaker)
COMPONENT(BridgeJumpPlaceController, APushedObjectController)

constexpr float beforeJump = 2;                 // s from the drop, however long she walks
constexpr float takeOff = 0.2f, flight = 0.5f;  // s
constexpr float aside = 2.5f, up = 2, leap = 1; // units

void BridgePointJumpState::Play(ActivityTaker& point) {
    doll.OnWishFinished();
    const auto buoy = doll.takerComponent->TryToFindActivity(ActivityType::LIFE_BUOY);
    if (!buoy) return Refuse(point);
    buoy->EnableCollider(false);
    doll.BreakAllActivitiesWithoutTyped({ActivityType::LIFE_BUOY});
    doll.KillAllMovements();
    doll.activityComponent->StartStandRoutine();
    doll.ShowShine(false);
    doll.wishController->EndWish();
    doll.Start(sequence, Jump(&point));
}

void BridgePointJumpState::Refuse(ActivityTaker& point) {
    SendOff(doll, point);
    doll.WalkAbout();
    doll.wishController->EndWish();
    doll.wishController->ShowForAWhile(WishType::LIFE_BUOY);
}

Steps BridgePointJumpState::Jump(Ref<ActivityTaker> point) {
    co_await Seconds(beforeJump);
    const Ref<BridgeJumpPlaceController> bridge = point->Get<BridgeJumpPlaceController>();
    doll.activityComponent->KillAllMovements(); // she may still be on her way
    doll.animationController->PropsOneAnimation(ActionsTypes::POOL_JUMP, 0, false);
    co_await Seconds(takeOff);
    doll.animationController->PropsOneAnimation(ActionsTypes::POOL_JUMP, 1, true);
    const Vec2 water = Vec2(doll.transform->Position()) + Vec2(bridge->ToUpJump() ? aside : -aside, up);
    Engine::Tween::Jump(doll.transform, water, leap, 1, flight);
    co_await Seconds(flight);
    doll.animationController->PropsOneAnimation(ActionsTypes::POOL_JUMP, 2, false);
    doll.Get<PersonageHillsActionController>()->SetInPool(*point, bridge->Pool()); // this state is gone then
}

void BridgePointJumpState::StopPlay() {
    ATakerState::StopPlay();
    Engine::Stop(sequence);
    Engine::Tween::KillAll(doll.transform);
    doll.activityComponent->BackSortingOrder();
    doll.EnableTriggerDetectionCollider(true);
    GiveUp();
}

void BridgePointJumpBreakState::Play(ActivityTaker&) {
    doll.activityComponent->isOnExceptionTaker = false;
    doll.activityComponent->ResetParent();
    doll.EnableObstaclesDetectionCollider(true);
    doll.StopDelayBreakTakerCoroutine();
}

} // namespace Location::WaterClub
