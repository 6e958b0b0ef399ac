#include "clubs/sport_water/water/courts/Balls.h"

namespace Location::WaterClub {

COMPONENT(VolleyBallController, Component)
COMPONENT(VolleyBallActivity, HandBallActivity)
COMPONENT(WaterBallController, AFloatController)
COMPONENT(BallStartTakerInitializator, AStartTakerInializator, SetTaker)
COMPONENT(WaterBallActivity, AFloatActivity)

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
