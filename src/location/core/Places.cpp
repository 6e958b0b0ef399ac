#include "location/core/Places.h"

#include "location/core/LocationController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(ChairTaker, ActivityTaker)
COMPONENT(MirrorTaker, ActivityTaker)
COMPONENT(SurfaceTaker, ActivityTaker)
COMPONENT(FreeTableTaker, SurfaceTaker)
COMPONENT(AStartTakerInializator, Component, SetOnTaker)
COMPONENT(ClickItem, Component)

void ChairTaker::Action(Activity& target) {
    const auto doll = target.Get<PersonageActivity>();
    if (doll && !doll->IsOnWayToSeat()) // else it is heard when she sits down
        LocationSounds::PlayAt(*this, TakerType::CHAIR);
}

void SurfaceTaker::Action(Activity& target) {
    if (sortController) sortController->AddTransform(*target.transform);
}

void SurfaceTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (sortController && target) sortController->RemoveTransform(*target->transform);
}

void FreeTableTaker::SetActivity(Activity& target) {
    SurfaceTaker::SetActivity(target);
    if (!activityPosition) return;
    const Vec3 away = target.transform->Position() - activityPosition->Position();
    const Vec3 before = target.transform->LocalPosition();
    Vec3 at = before;
    if (away.x < -std::abs(MINx)) at.x = MINx;
    if (away.x > std::abs(MAXx)) at.x = MAXx;
    if (away.y < -std::abs(MINy)) at.y = MINy;
    if (away.y > std::abs(MAXy)) at.y = MAXy;
    if (at != before) target.transform->SetLocalPosition({at.x, at.y, 0});
}

Vec3 FreeTableTaker::RandomPointInBounds() const { return Area{MINx, MAXx, MINy, MAXy}.RandomPoint(); }

void AStartTakerInializator::SetOnTaker() {
    if (isOnTakerFromStart && activityComponent && targetTakerComponent)
        targetTakerComponent->SetActivity(*activityComponent);
}

} // namespace Location
