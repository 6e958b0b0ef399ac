#include "engine/objects/Class.h"

namespace Location {
COMPONENT_LIST(RegisterSportWaterThings, CarpetController, CarpetTaker, ShoesVariantActivity,
               SportClubTutorial, GameBallController, HandBallActivity)
}

/// What the sport club and the water club share.
void RegisterClubsSportWater() { Location::RegisterSportWaterThings(); }
