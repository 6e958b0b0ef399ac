#include "clubs/sport_water/HandBallActivity.h"

#include "location/core/doll/IsDoll.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(HandBallActivity, MovableActivity)

constexpr int takenSound = 0, givenSound = 1; // in the volleyball's row

void HandBallActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (IsDoll(place)) LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, givenSound);
}

void HandBallActivity::PlayStartDragSound() {
    LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, takenSound);
}

} // namespace Location
