#include "engine/objects/Class.h"

namespace Game::StackJump {
COMPONENT_LIST(RegisterStackJump, SceneInitializer, GameFactory, GameLogic, Tutorial, Bow, TileFactory, Tile,
               TileMovement, TileAnimationComponent, TileVisibility, Character, IdleState, DefaultJumpState,
               JumpState, MegaJumpState, AnimatedTransitionToIdle, Jump, CollisionChecker,
               CollisionCheckerSounds, IgnoreCollisionInMegaJump, ShadowTransfer, Sight, JumpExclamation,
               PlayJumpParticle, PlaySadAnimationOnHit, Bonus, BonusFactory, BonusCollector, Health,
               HealthMediator, UI, ScoreView, HeartsView, Heart)
}

void RegisterMinigamesSportStackJump() { Game::StackJump::RegisterStackJump(); }
