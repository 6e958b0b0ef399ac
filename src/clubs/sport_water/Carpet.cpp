#include "clubs/sport_water/Carpet.h"

namespace Location {

COMPONENT(CarpetController, Component)
COMPONENT(CarpetTaker, SurfaceTaker)

} // namespace Location
