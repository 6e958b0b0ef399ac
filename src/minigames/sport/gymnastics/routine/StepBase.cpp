#include "minigames/sport/gymnastics/routine/StepBase.h"

namespace SportClub::Gymnastics {

SETTINGS(StepBase, SettingsAsset)

} // namespace SportClub::Gymnastics
