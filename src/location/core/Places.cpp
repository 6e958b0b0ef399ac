#include "location/core/Places.h"

#include "location/core/MovableActivity.h"
#include "location/life/LocationSounds.h"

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
    Transform& thing = *target.transform;
    const Vec2 away = thing.Position() - activityPosition->Position();
    const Vec3 at = thing.LocalPosition();
    if (away.x < MINx)
        thing.SetLocalPosition({MINx, at.y});
    else if (away.x > MAXx)
        thing.SetLocalPosition({MAXx, at.y});
    if (away.y < MINy)
        thing.SetLocalPosition({thing.LocalPosition().x, MINy});
    else if (away.y > MAXy)
        thing.SetLocalPosition({thing.LocalPosition().x, MAXy});
}

void AStartTakerInializator::SetOnTaker() {
    if (isOnTakerFromStart && activityComponent && targetTakerComponent)
        targetTakerComponent->SetActivity(*activityComponent);
}

} // namespace Location
