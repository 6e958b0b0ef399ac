#include "clubs/sport_water/sport/bowling/BowlingStates.h"

#include "clubs/sport_water/sport/bowling/BowlingShoesController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

COMPONENT(BowlingShoesController, Component)

constexpr Pause inNewShoes{3, 7};

static void AskForWhatSheLacks(PersonageController& doll) {
    if (doll.IsAvatar() && !doll.takerComponent->TryToFindActivity(ActivityType::BOWLING_SHOES))
        doll.wishController->ShowWishCloud(WishType::SPORTS_BOOTS);
    else if (!doll.takerComponent->TryToFindActivity(ActivityType::BOWLING_BALL))
        doll.wishController->ShowWishCloud(WishType::BOWLING_BALL);
    else
        doll.wishController->HideWishCloud();
}

void BowlingTakerState::OnJoined(AGamePlace&) { AskForWhatSheLacks(doll); }

/// What is seen in her hand or under her feet as her prop. Balls are seen as they are.
static Ref<Activity> UsedBesides(const PersonageController& doll) {
    if (doll.isHasBackgroundActivity) return nullptr;
    for (const auto& held : doll.takerComponent->HeldActivities())
        if (!doll.takerComponent->IsWorn(held->activityType)) return held;
    return nullptr;
}

void BowlingShoesActivityState::Play(MovableActivity& item) {
    doll.propsController->SetProps(item.activityType, item.id);
    const auto& place = doll.activityComponent->currentTaker;
    if (place && place->takerType == TakerType::BOWLING_PLACE) return AskForWhatSheLacks(doll);
    if (const auto used = UsedBesides(doll)) // she goes on with it
        return doll.propsController->SetProps(used->activityType, used->id);
    if (doll.movementController->isMoving) return;
    doll.animationController->SetIdleAnimation();
    doll.CarryOn(inNewShoes.from, inNewShoes.to);
}

void BowlingShoesBreakActivityState::Play(MovableActivity&) {
    doll.propsController->RemoveAllProps();
    if (const auto used = UsedBesides(doll)) doll.propsController->SetProps(used->activityType, used->id);
}

} // namespace Location::SportClub
