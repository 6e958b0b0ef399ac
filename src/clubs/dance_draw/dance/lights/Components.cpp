#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterLights, Spotlight, SpotlightAnimation, LightBallController,
               DanceBattleSpeakersSoundActivity)
}
