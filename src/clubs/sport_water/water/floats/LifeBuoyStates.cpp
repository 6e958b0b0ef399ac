#include "clubs/sport_water/water/floats/LifeBuoyStates.h"

#include "clubs/sport_water/water/bank/PersonageOnWaterController.h"
#include "clubs/sport_water/water/bank/RideWish.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

constexpr int wornPriority = 2; // a finger takes her, and the buoy only by its rim

/// A change of props brings her legs back in full colour.
static void StayWet(PersonageController& doll) {
    const auto& place = doll.activityComponent->currentTaker;
    if (place && place->takerType == TakerType::WATER_POOL)
        doll.Get<PersonageOnWaterController>()->OnWaterState();
}

void LifeBuoyActivityState::Play(MovableActivity& buoy) {
    auto& wish = *doll.wishController;
    RideWish& rideWish = *doll.Get<RideWish>();
    if (wish.IsItWishedActivity(WishType::WANT_HILL) && wish.wishedTakerObject)
        rideWish.Keep(*wish.wishedTakerObject);
    if (wish.IsItWishedActivity(buoy) || wish.IsItWishedActivity(WishType::WANT_HILL)) wish.EndWish();
    if (wish.IsHasNoWish()) wish.HideWishCloud(); // she may have shown that she needs one
    rideWish.Renew();
    buoy.ChangeHitPriority(wornPriority);
    doll.KillAllMovements();
    doll.isNeedLifeBuoy = true;
    doll.propsController->SetProps(ActivityType::LIFE_BUOY, buoy.id);
    doll.animationController->SetIdleAnimation();
    doll.CarryOn(0, 2);
    StayWet(doll);
}

void LifeBuoyBreakActivityState::Play(MovableActivity& buoy) {
    doll.isNeedLifeBuoy = false;
    LetGoActivityState::Play(buoy);
    StayWet(doll);
}

} // namespace Location::WaterClub
