#include "engine/objects/Class.h"

namespace Location::WaterClub {
COMPONENT_LIST(RegisterLagoon, MovementLifeBuoyController, LifeBuoyTaker, TrampolineWaterTaker,
               IceCreamActivity)
}
