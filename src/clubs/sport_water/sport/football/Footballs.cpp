#include "clubs/sport_water/sport/football/Footballs.h"

#include "location/core/doll/IsDoll.h"

namespace Location::SportClub {

COMPONENT(GameFootBallActivity, HandBallActivity)
COMPONENT(FootBallController, Component)
COMPONENT(FootballBallGameController, Component)

void GameFootBallActivity::Action(ActivityTaker* place) {
    HandBallActivity::Action(place);
    if (IsDoll(place)) CenteredPosition();
}

void FootballBallGameController::ResetBallPosition() {
    if (!object->Children().empty())
        transform->SetPosition(object->Children().front()->transform->Position());
}

} // namespace Location::SportClub
