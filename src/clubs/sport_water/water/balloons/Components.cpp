#include "engine/objects/Class.h"

namespace Location::WaterClub {
COMPONENT_LIST(RegisterBalloons, HeliosBaloonActivity, HeliosBaloonController, GasBalloonTaker,
               HeliosRopeBalonActivity, HeliosBalonRopeController, BaloonTether, MainBaloonController,
               BaloonsCreator)
}
