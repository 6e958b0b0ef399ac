#include "clubs/sport_water/sport/skating/SkatingStates.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

static const std::vector<int> waiting{0, 1}; // in a board's row of movements

void WoodenDeckPlaceTakerState::OnJoined(AGamePlace& game) {
    if (game.IsPlayerPrepared(doll))
        game.StartGame();
    else
        doll.wishController->ShowWishCloud(WishType::SCOOTER);
}

void WoodenSportInventarActivityState::Play(MovableActivity& item) {
    doll.KillAllMovements();
    doll.wishController->HideWishCloud();
    doll.animationController->PropsCycleAnimationByIndexes(item.activityType, waiting, doll.currentPosition);
    doll.propsController->SetProps(item.activityType, item.id);
    item.ChangeHitPriority(overTheDoll);
    const auto game = GameAt(TakerType::WOODEN_GAME_PLACE, doll);
    if (!game) return;
    doll.ShowShine(false);
    game->StartGame();
}

void WoodenSportInventarBreakActivityState::Play(MovableActivity& item) {
    doll.KillAllMovements();
    doll.ShowShine(true);
    doll.animationController->ResetLastIdleAnimation(); // or she would go on balancing on nothing
    LetGoActivityState::Play(item);
}

void ScateWoodTakerState::Play(ActivityTaker&) {
    doll.ShowShine(false);
    doll.activityComponent->GoStand();
    doll.movementController->Rotate(true);
    doll.BreakAllActivitiesWithoutTyped({ActivityType::SCOOTER, ActivityType::SKATE_BOARD});
    doll.wishController->HideWishCloud();
    Show(Move::Idle, TakerType::SCATE_WOOD);
    doll.KillAllMovements();
}

void ScateWoodTakerState::StopPlay() {
    ATakerState::StopPlay();
    GiveUp();
    doll.LeaveTaker();
}

} // namespace Location::SportClub
