#include "clubs/sport_water/sport/table_tennis/TennisStates.h"

#include "clubs/sport_water/sport/table_tennis/TennisTableController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/states/ItemForms.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

void TennisTableTakerState::OnJoined(AGamePlace& table) {
    if (!table.IsPlayerPrepared(doll)) return doll.wishController->ShowWishCloud(WishType::TENNIS_RACQUET);
    TennisTableController::ShowReady(doll);
    table.StartGame();
}

void TennisRacquetActivityState::Play(MovableActivity& racquet) {
    doll.KillAllMovements();
    doll.wishController->HideWishCloud();
    doll.propsController->SetProps(racquet.activityType, racquet.id);
    racquet.ChangeHitPriority(overTheDoll);

    const auto& place = doll.activityComponent->currentTaker;
    const auto table = place ? place->Get<TennisTableController>() : nullptr;
    if (!table) return doll.animationController->SetIdleAnimation();
    TennisTableController::ShowReady(doll);
    doll.ShowShine(false);
    table->StartGame();
}

} // namespace Location::SportClub
