#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterBattle, FloorButtonController, DanceButtleButtonActivity, DanceButtleCountdown,
               DanceBattleTimer, DanceBattleGameController, DanceBattleGameActivity, ClearView, StageTaker,
               StationaryActivitiesEventsHanlder)
}
