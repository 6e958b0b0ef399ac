#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterPhysicsProps, PropBody, SportBallController, TrampolinePillowController,
               PillowCubeController, PhysicsProp, SportBallActivity, TrampolinePillowActivity,
               PillowCubeActivity, PropShadow)

} // namespace Location::SportClub
