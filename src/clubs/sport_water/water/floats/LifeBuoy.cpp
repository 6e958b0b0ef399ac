#include "clubs/sport_water/water/floats/LifeBuoy.h"

namespace Location::WaterClub {

COMPONENT(LifeBuoyController, AFloatController)
COMPONENT(LifeBuoyStartTakerInitializator, AStartTakerInializator, SetTaker)
COMPONENT(LifeBuoyActivity, AFloatActivity)

} // namespace Location::WaterClub
