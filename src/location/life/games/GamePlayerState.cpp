#include "location/life/games/GamePlayerState.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

void GamePlayerState::Play(ActivityTaker& place) {
    AGamePlace& game = *place.Get<AGamePlace>();
    game.SetPlayer(doll);
    const Transform& slot = *game.GetPlayablePosition(doll);
    doll.activityComponent->isOnExceptionTaker = row.takesNothing;
    doll.activityComponent->GoStand(slot.Position());
    doll.movementController->Rotate(std::abs(slot.Angles().y) > 1);
    doll.BreakAllActivitiesWithoutTyped(game.rules.items);
    doll.wishController->HideWishCloud();
    doll.ShowShine(false);
    doll.KillAllMovements();
    OnJoined(game);
}

void GamePlayerState::StopPlay() {
    ATakerState::StopPlay();
    doll.StopFillCompleteIndicator();
    doll.propsController->RemoveProps();
}

Ref<AGamePlace> GameAt(TakerType place, const PersonageController& doll) {
    const auto& taken = doll.activityComponent->currentTaker;
    return taken && taken->takerType == place ? taken->Get<AGamePlace>() : nullptr;
}

void WalkOffState::Play(ActivityTaker& place) {
    LeaveTakerState::Play(place);
    doll.ActivateMoving(Random::Float(0, longestPause));
}

} // namespace Location
