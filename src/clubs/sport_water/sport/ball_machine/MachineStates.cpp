#include "clubs/sport_water/sport/ball_machine/MachineStates.h"

#include "clubs/sport_water/sport/ball_machine/BadmintonPlaceController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/life/states/ItemForms.h"

namespace Location::SportClub {

void BadmintonTakerState::OnJoined(AGamePlace& game) {
    game.Get<BadmintonPlaceController>()->PlayOrAsk(doll);
}

void RacquetActivityState::Play(MovableActivity& racquet) {
    doll.KillAllMovements();
    doll.propsController->SetProps(racquet.activityType, racquet.id);
    racquet.ChangeHitPriority(overTheDoll);
    doll.animationController->SetIdleAnimation();
    if (const auto& place = doll.activityComponent->currentTaker)
        if (const auto game = place->Get<BadmintonPlaceController>()) game->PlayOrAsk(doll);
}

} // namespace Location::SportClub
