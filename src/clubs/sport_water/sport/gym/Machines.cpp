#include "clubs/sport_water/sport/gym/Machines.h"

namespace Location::SportClub {

COMPONENT(MachineTaker, ActivityTaker)
COMPONENT(BikeController, Component, EnableBody)
COMPONENT(BikeTaker, MachineTaker)
COMPONENT(TreadmillTaker, MachineTaker)
COMPONENT(StepController, Component, EnableBody)
COMPONENT(StepTaker, MachineTaker)
COMPONENT(SportInventarTaker, MachineTaker)
COMPONENT(HangingHoopTaker, MachineTaker)

void MachineTaker::Action(Activity&) {
    ShowBody(false);
    StartSound(loop);
}

void MachineTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    ShowBody(true);
    loop.Stop();
}

} // namespace Location::SportClub
