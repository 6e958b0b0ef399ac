#include "clubs/sport_water/water/sprays/Shower.h"

namespace Location::WaterClub {

COMPONENT(ShowerController, Component, PlayWater, StopWater)
COMPONENT(ShowerActivity, FallingWaterActivity)
COMPONENT(ShowerTaker, ActivityTaker)

void ShowerController::PlayWater() {
    water->Play();
    isPlaying = true;
}

void ShowerController::StopWater() {
    water->Stop();
    isPlaying = false;
}

void ShowerTaker::Action(Activity& target) {
    if (target.activityType == ActivityType::PERSONAGE) activityComponent->Action(nullptr);
}

void ShowerTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (target && target->activityType == ActivityType::PERSONAGE) activityComponent->BreakAction(nullptr);
}

} // namespace Location::WaterClub
