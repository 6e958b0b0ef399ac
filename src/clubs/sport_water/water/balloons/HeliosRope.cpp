#include "clubs/sport_water/water/balloons/HeliosRope.h"

#include "location/core/ActivityTaker.h"
#include "location/core/doll/IsDoll.h"

namespace Location::WaterClub {

COMPONENT(HeliosBalonRopeController, Component)
COMPONENT(HeliosRopeBalonActivity, MovableActivity)

// ---- the whole balloon ----

void HeliosBalonRopeController::OnStarted() {
    startGroupParent = targetGroup->object->Parent();
    startLayerName = targetSortingGroup->Layer();
}

void HeliosBalonRopeController::SetObjectFollow(Transform* target) {
    baloonRb->Halt();
    ChangeBodyType(BodyType::Kinematic);
    targetGroup->object->SetParent(target ? target->object : startGroupParent.Get());
    if (target) isFlying = false;
}

void HeliosBalonRopeController::StartFly() {
    activityComponent->EnableCollider(false);
    ChangeBodyType(BodyType::Dynamic);
    isFlying = true;
    isOnPersonage = false;
}

void HeliosBalonRopeController::SetOnStart() {
    isFlying = isOnPersonage = false;
    SetObjectFollow(nullptr);
    activityComponent->EnableCollider(true);
}

void HeliosBalonRopeController::OnFrame() {
    if (!isFlying || activityComponent->transform->Position().y < maxYPosition) return;
    SetOnStart();
    Destroy(targetGroup->object);
}

// ---- its string ----

void HeliosRopeBalonActivity::OnCreated() {
    MovableActivity::OnCreated();
    sortingGroup = parent;
}

void HeliosRopeBalonActivity::OnDragStart() {
    const bool isFromTank = !IsDoll(currentTaker.Get()) && !controller->IsFlying(); // none has let go of it
    if (isFromTank) controller->PostEventStartDrag();
    MovableActivity::OnDragStart();
    controller->ChangeBodyType(HeliosBalonRopeController::BodyType::Kinematic);
}

/// Unlike other things, it stays over everything.
void HeliosRopeBalonActivity::OnDragEnd() {
    if (!isThisObject) return;
    PostEventEndDrag();
    isThisObject = false;
    TryToSetTaker();
    PlayEndDragSound();
}

void HeliosRopeBalonActivity::Action(ActivityTaker* place) {
    if (!IsDoll(place)) return;
    EnableCollider(true);
    controller->SetObjectFollow(place->transform);
    controller->isOnPersonage = true;
    MovableActivity::Action(place);
}

void HeliosRopeBalonActivity::BreakAction(ActivityTaker* place) {
    if (!IsDoll(place)) return;
    currentTaker = nullptr;
    BackHitPriority();
    BackLayer();
    controller->SetObjectFollow(nullptr);
    BackOnStart();
}

void HeliosRopeBalonActivity::BackOnStart() {
    object->SetParent(startParent.Get());
    controller->StartFly();
}

} // namespace Location::WaterClub
