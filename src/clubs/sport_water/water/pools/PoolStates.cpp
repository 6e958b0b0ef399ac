#include "clubs/sport_water/water/pools/PoolStates.h"

#include "clubs/sport_water/water/bank/APushedObjectController.h"
#include "clubs/sport_water/water/bank/Ashore.h"
#include "clubs/sport_water/water/bank/PersonageOnWaterController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location::WaterClub {

constexpr Stay inPool{.wished = 10, .otherwise = 5}; // s
constexpr Pause onBank{2, 4};                        // s

static void KeepOnlyBuoy(PersonageController& doll) {
    doll.BreakAllActivitiesWithoutTyped({ActivityType::LIFE_BUOY});
}

static void LetFingersReachHerThing(PersonageController& doll, bool reach) {
    if (const auto held = doll.takerComponent->TryToFindActivity()) held->EnableCollider(reach);
}

static void DryOff(PersonageController& doll) {
    doll.activityComponent->isOnExceptionTaker = false;
    doll.activityComponent->BackSortingOrder();
    doll.activityComponent->BackLayer();
    doll.EnableObstaclesDetectionCollider(true);
    doll.Get<PersonageOnWaterController>()->OutOfAerobicState(); // ends both looks
}

void PoolTakerState::Play(ActivityTaker& place) {
    const bool isAerobic = place.takerType == TakerType::AEROBIC_POOL;
    doll.movementController->Rotate(Random::Float(0, 1) > 0.5f);
    doll.SetOnTaker(true);
    doll.EnableObstaclesDetectionCollider(false);
    KeepOnlyBuoy(doll);
    LetFingersReachHerThing(doll, false);
    doll.ShowShine(false);

    const auto look = doll.Get<PersonageOnWaterController>();
    if (isAerobic) {
        doll.activityComponent->isOnExceptionTaker = true;
        look->OnAerobicState();
        Show(Move::AnyLoop, ActionsTypes::WATER_AEROBIC);
    } else {
        doll.activityComponent->ChangeSortingOrder(0);
        look->OnWaterState();
        Show(Move::AnyLoop, TakerType::SHOWER);
    }
    EnjoyOrLeave(place, inPool);
    doll.KillAllMovements(); // last: what she let go of may have sent her walking
}

void PoolTakerState::StopPlay() {
    ATakerState::StopPlay();
    doll.EnableTriggerDetectionCollider(true);
    doll.StopFillCompleteIndicator();
    KeepOnlyBuoy(doll);
    DryOff(doll); // no break state comes for a doll who is taken out of the club
    doll.BreakCurrentTaker();
}

void PoolBreakTakerState::Play(ActivityTaker& place) {
    LetFingersReachHerThing(doll, true);
    doll.StopDelayBreakTakerCoroutine();
    doll.ResetTaker();
    doll.activityComponent->ResetParent();
    // the mushroom rains on over who is still there
    if (!place.TryToFindActivity(ActivityType::PERSONAGE)) place.BreakAction(doll.activityComponent.Get());
    doll.ShowShine(true);
    doll.SetMaskInteraction(Engine::MaskInteraction::None);
    DryOff(doll);
    if (place.takerType == TakerType::AEROBIC_POOL) KeepOnlyBuoy(doll);

    if (place.Get<APushedObjectController>()) {
        const Vec3 from = doll.transform->Position();
        PutAshore(doll, place);
        doll.GlideFrom(from);
    }
    doll.animationController->SetIdleAnimation();
    doll.ActivateMoving(onBank.from, onBank.to);
}

} // namespace Location::WaterClub
