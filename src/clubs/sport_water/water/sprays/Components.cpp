#include "engine/objects/Class.h"

namespace Location::WaterClub {
COMPONENT_LIST(RegisterSprays, FallingWaterActivity, ShowerController, ShowerActivity, ShowerTaker,
               WaterMushroomController, MushroomWaterActivity, WaterGunController, WaterGunActivity,
               WaterGunTaker)
}
