#include "clubs/sport_water/sport/gym/Carpet.h"

namespace Location::SportClub {

COMPONENT(CarpetController, Component)
COMPONENT(CarpetTaker, SurfaceTaker)

} // namespace Location::SportClub
