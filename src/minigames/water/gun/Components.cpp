/*
 * Puts the component classes of the water gun game into one list, RegisterWaterGun, and runs it
 * from a global function. TargetsLevel and GlidingTargetsLevel stand before the classes derived
 * from them.
 */
#include "engine/objects/Class.h"

namespace Game::WaterClub::WaterGun::Scripts {
COMPONENT_LIST(RegisterWaterGun, SceneInitializer, GameFactory, Environment, Game, Target, TargetSpawnInfo,
               TargetsFactory, TargetsLevel, GlidingTargetsLevel, LineMovementTargetsLevel,
               EndlessLineMovementTargetsLevel, LineNoMovementTargetsLevel, MultipleParallelTargetsLevel, Gun,
               WaterJet, Hitter, UI, ProgressBar, ScoreView, ScoreHitEffector, ScoreEffectElement,
               WaveEnvironmentAnimation)
}

void RegisterMinigamesWaterGun() { Game::WaterClub::WaterGun::Scripts::RegisterWaterGun(); }
