#include "clubs/sport_water/sport/rugby/RugbyStates.h"

#include "clubs/sport_water/sport/rugby/RugbyPlaceController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

void RugbyTakerState::OnJoined(AGamePlace& game) { game.Get<RugbyPlaceController>()->GetReady(doll); }

void RugbyBallActivityState::Play(MovableActivity& item) {
    HoldActivityState::Play(item);
    doll.wishController->HideWishCloud();
    const auto& place = doll.activityComponent->currentTaker;
    if (const auto rugby = place ? place->Get<RugbyPlaceController>() : nullptr) rugby->GetReady(doll);
}

} // namespace Location::SportClub
