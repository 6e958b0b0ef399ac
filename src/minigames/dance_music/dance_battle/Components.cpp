/*
 * Registers the types of the dance battle, behind one global function that spares its caller the
 * battle's namespace.
 */
#include "engine/objects/Class.h"

namespace Game::RurerEdar::DanceBattle::Scripts {
// The first name is the function that is called below; the types follow. ActionData is listed too,
// though it is a settings asset.
COMPONENT_LIST(RegisterDanceBattle, SceneInitializer, GameFactory, Environment, Game, ActionData,
               ActionInfoProvider, ActionsFactory, ActionsProvider, InputAction, UiInputSystem, AiInputSystem,
               Timer, TimerView, Bonus, BonusFactory, Character, CharacterState, IdleState, ActionState,
               OneShotState, NoState, FunState, SadState, DanceState, UI, Particle, ActionView,
               ActionsViewContainer, CharacterInScoreView, ScoreView, ParticleToScoreEffect)
}

void RegisterMinigamesDanceMusicDanceBattle() {
    Game::RurerEdar::DanceBattle::Scripts::RegisterDanceBattle();
}
