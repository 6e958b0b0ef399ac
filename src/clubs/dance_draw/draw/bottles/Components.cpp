#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterBottles, EmptyBottleController, EmptyBottleActivity, ABottleFiller, BottleFillerTaker,
               DiagramColoredItemController, DiagramColoredItemActivity, DiagramColorsTapController,
               ColorMixerMachineController, ColorMixerMachineActivity, ColorBoxMixMachineTaker)
}
