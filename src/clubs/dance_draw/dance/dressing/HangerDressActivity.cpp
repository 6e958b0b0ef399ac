#include "clubs/dance_draw/dance/dressing/HangerDressActivity.h"

#include "location/core/TouchChecker.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(HangerDressActivity, MovableActivity)

void HangerDressActivity::OnDragStart() {
    if (TouchChecker::touchedObject != object) return;
    isThisObject = true;
    PostEventStartDrag();
    PlayStartDragSound();
}

void HangerDressActivity::OnDrag() {
    if (!isThisObject) return;
    transform->SetPosition({TouchChecker::Pointer().x, transform->Position().y, 0});
    Vec3 at = transform->LocalPosition();
    at.x = at.x > maxX ? maxX : std::max(at.x, minX);
    transform->SetLocalPosition(at);
}

void HangerDressActivity::OnDragEnd() {
    if (!isThisObject) return;
    isThisObject = false;
    PostEventEndDrag();
    PlayEndDragSound();
}

void HangerDressActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::HANGER_START_DRAG);
}

void HangerDressActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    ShowImages(*object, false);
    isStandedOnTaker = true;
}

void HangerDressActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (!place) return;
    ShowImages(*object, true);
    isStandedOnTaker = false;
}

} // namespace Location::RurerEdar
