#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterSmoke, SmokeMashineController, SmokeMachineIndicatorController, SmokeMachineActivity,
               SmokeMashineTaker, BatteryActivity)
}
