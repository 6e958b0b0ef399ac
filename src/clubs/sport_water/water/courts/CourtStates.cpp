#include "clubs/sport_water/water/courts/CourtStates.h"

#include "clubs/sport_water/water/bank/PersonageOnWaterController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {

void WaterBallPlaceTakerState::Play(ActivityTaker& place) {
    GamePlayerState::Play(place);
    doll.Get<PersonageOnWaterController>()->OnWaterState();
}

void WaterBallPlaceTakerState::StopPlay() {
    GamePlayerState::StopPlay();
    doll.Get<PersonageOnWaterController>()->OutOfWaterState();
}

void WaterBallPlaceBreakTakerState::Play(ActivityTaker& place) {
    LeaveTakerState::Play(place);
    doll.Get<PersonageOnWaterController>()->OutOfWaterState();
    const Vec3 from = doll.transform->Position();
    doll.movementController->SetOnFreeGround(from);
    doll.GlideFrom(from);
}

/// False if she is not on a court of that kind.
static bool StartGameAt(TakerType court, PersonageController& doll) {
    const auto game = GameAt(court, doll);
    if (!game) return false;
    doll.ShowShine(false);
    game->StartGame();
    return true;
}

void VolleyBallActivityState::Play(MovableActivity& item) {
    HoldActivityState::Play(item);
    doll.wishController->HideWishCloud();
    doll.propsController->SetProps(item.activityType, item.id);
    StartGameAt(TakerType::VOLLEY_BALL_PLACE, doll);
}

void WaterBallActivityState::Play(MovableActivity& item) {
    const auto holdStill = [this] {
        doll.KillAllMovements();
        doll.wishController->HideWishCloud();
    };
    holdStill();
    item.ChangeHitPriority(overTheDoll);
    if (StartGameAt(TakerType::WATER_BALL_PLACE, doll)) return;
    doll.BreakTakers();
    holdStill(); // the place that she left has sent her walking
    doll.animationController->SetIdleAnimation();
}

} // namespace Location::WaterClub
