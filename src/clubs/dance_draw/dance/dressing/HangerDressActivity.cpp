#include "clubs/dance_draw/dance/dressing/HangerDressActivity.h"

#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(HangerDressActivity, SlidingActivity)

void HangerDressActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::HANGER_START_DRAG);
}

void HangerDressActivity::BreakAction(ActivityTaker* place) {
    if (place)
        SlidingActivity::BreakAction(place);
    else
        MovableActivity::BreakAction(place);
}

} // namespace Location::RurerEdar
