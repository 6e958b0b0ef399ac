#include "location/life/things/held/SlidingActivity.h"

#include "location/core/TouchChecker.h"

namespace Location {

COMPONENT(SlidingActivity, MovableActivity)

void SlidingActivity::OnDragStart() {
    isThisObject = true;
    PostEventStartDrag();
    PlayStartDragSound();
}

void SlidingActivity::ClampPosition() {
    transform->SetPosition({TouchChecker::Pointer().x, transform->Position().y, 0});
    const Vec3 at = transform->LocalPosition();
    transform->SetLocalPosition({std::min(std::max(at.x, minX), maxX), at.y, 0});
}

void SlidingActivity::OnDragEnd() {
    if (!std::exchange(isThisObject, false)) return;
    PostEventEndDrag();
    PlayEndDragSound();
}

void SlidingActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    ShowImages(*object, false);
}

void SlidingActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    ShowImages(*object, true);
}

} // namespace Location
