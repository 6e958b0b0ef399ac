#include "clubs/sport_water/water/lagoon/TrampolineWaterTaker.h"

namespace Location::WaterClub {

COMPONENT(TrampolineWaterTaker, ActivityTaker)

void TrampolineWaterTaker::Action(Activity& target) {
    ActivityTaker::Action(target);
    controller->StartAnimation();
}

void TrampolineWaterTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    controller->StopAnimation();
}

} // namespace Location::WaterClub
