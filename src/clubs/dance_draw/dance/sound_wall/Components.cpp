#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterSoundWall, AudioMixButton, SubWallButtonActivity, AudioMixCenterController,
               AudioMixCenterPlayableController, AudioMixerController, EqualizerHandleActivity,
               SubWallActivity, SubWallController)
}
