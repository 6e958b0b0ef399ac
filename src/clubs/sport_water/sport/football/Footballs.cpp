#include "clubs/sport_water/sport/football/Footballs.h"

#include "location/core/ActivityTaker.h"
#include "location/core/doll/IsDoll.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(GameFootBallActivity, MovableActivity)
COMPONENT(FootBallController, Component)
COMPONENT(FootballBallGameController, Component)

constexpr int takenSound = 0, givenSound = 1; // it sounds like a volleyball

void GameFootBallActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    if (!IsDoll(place)) return;
    isStandedOnTaker = true;
    CenteredPosition();
    LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, givenSound);
}

void GameFootBallActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    if (IsDoll(place)) isStandedOnTaker = false;
}

void GameFootBallActivity::PlayStartDragSound() {
    LocationSounds::PlayActivitySound(ActivityType::VOLLEY_BALL, takenSound);
}

void FootballBallGameController::ResetBallPosition() {
    if (!object->Children().empty())
        transform->SetPosition(object->Children().front()->transform->Position());
}

} // namespace Location::SportClub
