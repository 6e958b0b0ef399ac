#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterDressing, WigsController, WigActivity, HangerDressActivity, PowderActivity,
               AnimatedDoorController, AnimatedDoorActivity, ShoesBoxController, ShoesBoxActivity)
}
