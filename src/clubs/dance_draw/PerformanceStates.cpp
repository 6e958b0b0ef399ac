#include "clubs/dance_draw/PerformanceStates.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

void PerformerState::StopPlay() {
    GamePlayerState::StopPlay();
    doll.BreakAllActivitiesWithoutTyped();
}

void SeatedPerformerState::Play(ActivityTaker& place) {
    AGamePlace& game = *place.Get<AGamePlace>();
    if (game.IsPlayerPrepared(doll)) return PerformerState::Play(place);
    game.SetPlayer(doll);
    doll.activityComponent->GoSit();
    doll.wishController->ShowWishCloud(lack);
}

void PerformanceItemState::Play(MovableActivity& item) {
    doll.KillAllMovements();
    doll.wishController->HideWishCloud();
    const auto game = GameAt(stage, doll);
    if (!game) return PlayElsewhere(item);
    ShowProps(item);
    doll.ShowShine(false);
    game->StartGame();
}

void PerformanceItemState::ShowProps(const Activity& item) {
    doll.propsController->SetProps(item.activityType, item.id);
}

} // namespace Location
