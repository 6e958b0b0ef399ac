#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterApparatus, HoopActivity, PopPomsActivities, RollerShoesActivity, SportInventarActivity)
COMPONENT_LIST(RegisterMachines, MachineTaker, BikeController, BikeTaker, TreadmillTaker, StepController,
               StepTaker, SportInventarTaker, HangingHoopTaker)

void RegisterGym() {
    RegisterApparatus();
    RegisterMachines();
}

} // namespace Location::SportClub
