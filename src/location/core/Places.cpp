#include "location/core/Places.h"

#include "location/core/LocationController.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location {

COMPONENT(ChairTaker, ActivityTaker)
COMPONENT(FreeTableTaker, ActivityTaker)
COMPONENT(AStartTakerInializator, Component, SetOnTaker)
COMPONENT(ClickItem, Component)

void ChairTaker::Action(Activity& target) {
    if (target.activityType == ActivityType::PERSONAGE) LocationSounds::PlayTakerSound(TakerType::CHAIR);
}

void FreeTableTaker::SetActivity(Activity& target) {
    SetActivityPosition(target.activityType);
    target.Action(this);
    Action(target);
    const Area top{MINx, MAXx, MINy, MAXy};
    target.transform->SetLocalPosition(top.Clamp(target.transform->LocalPosition()));
}

void AStartTakerInializator::SetOnTaker() {
    if (isOnTakerFromStart && activityComponent && targetTakerComponent)
        targetTakerComponent->SetActivity(*activityComponent);
}

} // namespace Location
