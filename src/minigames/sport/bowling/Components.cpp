/*
 * Gathers the bowling game's components in one list, and offers their registration as a global
 * function that can be called from outside the namespace.
 */
#include "engine/objects/Class.h"

namespace Game::Bowling {
COMPONENT_LIST(RegisterBowling, BowlingGameController, BowlingManager, CalculatePoint, MainTable,
               UIClickTable, Arrow, BallPower, BowlingBall, Skittle, SkittleFormation, SkittleLoader,
               SkittleSpawnController, Opponent, BowlingAudioController, TextEffects, Onlookers, CutScene,
               CutSceneDoll, AnimationPosition)
}

void RegisterMinigamesSportBowling() { Game::Bowling::RegisterBowling(); }
