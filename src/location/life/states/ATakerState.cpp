#include "location/life/states/ATakerState.h"

#include "location/core/doll/PersonageAnimationController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

void ATakerState::StopPlay() { doll.animationController->ResetLastIdleAnimation(); }

bool ATakerState::IsWished(const ActivityTaker& place) const {
    return !doll.goOnTakerFromRaycast && doll.wishController->IsItWishedActivity(place);
}

void ATakerState::EnjoyOrLeave(const ActivityTaker& place, float wished, float otherwise) {
    if (IsWished(place))
        doll.StartFillCompleteIndicator(wished, ActivitiesTypes::Taker);
    else
        doll.DelayBreakCurrentTaker(otherwise);
    doll.CancelWish();
}

void AActivityState::EnjoyOrRelease(const Activity& item, float wished, float otherwise) {
    if (doll.wishController->IsItWishedActivity(item))
        doll.StartFillCompleteIndicator(wished, ActivitiesTypes::Activity);
    else
        doll.DelayBreakCurrentActivity(otherwise);
    doll.CancelWish();
}

} // namespace Location
