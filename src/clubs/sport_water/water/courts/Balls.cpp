#include "clubs/sport_water/water/courts/Balls.h"

#include "location/core/doll/IsDoll.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(VolleyBallController, Component)
COMPONENT(VolleyBallActivity, MovableActivity)
COMPONENT(WaterBallController, AFloatController)
COMPONENT(BallStartTakerInitializator, AStartTakerInializator, SetTaker)
COMPONENT(WaterBallActivity, AFloatActivity)

constexpr int takenSound = 0, givenSound = 1; // in the volleyball's row

void VolleyBallActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!IsDoll(place)) return;
    isStandedOnTaker = true;
    LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, givenSound);
}

void VolleyBallActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (IsDoll(place)) isStandedOnTaker = false;
}

void VolleyBallActivity::PlayStartDragSound() {
    LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, takenSound);
}

void WaterBallActivity::OnDragStart() {
    AFloatActivity::OnDragStart();
    if (isThisObject) BackSortingOrder();
}

void WaterBallActivity::OnGiven() {
    CenteredPosition();
    EnableCollider(true);
    controller->EnableShadow(false);
}

} // namespace Location::WaterClub
