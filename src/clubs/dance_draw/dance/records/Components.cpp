#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterRecords, VinilMachineController, VinilMachineActivity, VinilMachineTaker,
               VinilDiscController, VinilDiscActivity, MusicMachineActivity)
}
