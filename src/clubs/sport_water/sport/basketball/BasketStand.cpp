#include "clubs/sport_water/sport/basketball/BasketStand.h"

namespace Location::SportClub {

COMPONENT(BasketStandController, Component, AnimationPlay, AnimationStop)
COMPONENT(BasketStandTaker, ActivityTaker)

void BasketStandController::OnAction(Activity& ball) {
    if (fallingTimer) return;
    AnimationPlay();
    Start(fallingTimer, Timer(&ball));
}

Steps BasketStandController::Timer(Ref<Activity> ball) {
    co_await Seconds(fallingTime);
    Get<BasketStandTaker>()->BreakAction(ball.Get());
}

void BasketStandTaker::Action(Activity& target) {
    if (target.activityType == ActivityType::BASKETBALL_BALL) Get<BasketStandController>()->OnAction(target);
}

void BasketStandTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (target && target->activityType == ActivityType::BASKETBALL_BALL) target->BreakAction(this);
}

} // namespace Location::SportClub
