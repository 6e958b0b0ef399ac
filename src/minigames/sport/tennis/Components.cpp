#include "engine/objects/Class.h"

namespace Game::Tennis {
COMPONENT_LIST(RegisterTennis, TennisController, TennisTutorial, TennisSetManager, TennisScoreManager,
               RacketHint, Effects, RuleBase, TableRule, RacketRule, OutOfBoundsRule, TennisBall,
               TennisBallSpawner, HitManager, TargetMoving, RacketBase, Racket, PlayerRacket, Moving,
               BotMoving, Swing)
}

void RegisterMinigamesSportTennis() { Game::Tennis::RegisterTennis(); }
