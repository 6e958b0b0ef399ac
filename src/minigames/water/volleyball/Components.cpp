/*
 * Makes the volleyball component types known to the engine in five groups. The first name in each
 * list becomes the function that registers the group, and RegisterMinigamesWaterVolleyball calls
 * them in turn.
 */
#include "engine/objects/Class.h"

namespace Game::WaterClub::Volleyball::Scripts {
// The first entry is no component but the name of the generated function; the types follow it. A
// new type joins a list, while a new list also needs its call below.
COMPONENT_LIST(RegisterMatch, SceneInitializer, GameFactory, Environment, UI, GameLogic, Score,
               VictoryChecker, PlayerPreview, ArrowGuide)
COMPONENT_LIST(RegisterDolls, Athlete, Player, Enemy, DollState, IdleState, RunState, RunForwardState,
               RunBackwardState, ReactionState, FunState, SadState, CharacterStateMachine,
               CharacterBorderCheck, PositionReset)
COMPONENT_LIST(RegisterInput, KeyboardInputSystem, UiInputSystem, InputButton, InputSystemToMovementCommand,
               EnemyMovementController)
COMPONENT_LIST(RegisterHitting, BallInTriggerChecker, Lunge, HitBallState, GroundHitBallState,
               JumpHitBallState, CharacterHitBallStateMachine)
COMPONENT_LIST(RegisterFlight, Ground, BallScoredLogic, BallOrderSwitcher, BallView, Ball, BallShadow,
               EnemyChanceController, BallController)
} // namespace Game::WaterClub::Volleyball::Scripts

void RegisterMinigamesWaterVolleyball() {
    using namespace Game::WaterClub::Volleyball::Scripts;
    RegisterMatch();
    RegisterDolls();
    RegisterInput();
    RegisterHitting();
    RegisterFlight();
}
