/*
 * Registers the component classes of the football game, grouped into match, field, dolls,
 * animations and input. One function outside the namespaces calls the five group functions, so a
 * new component needs only a place in one of the lists.
 */
#include "engine/objects/Class.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT_LIST(RegisterMatch, SceneInitializer, GameFactory, GameLogic, GoalEffector, UI, UiScore,
               ButtonsHighlighter, ButtonHighlight, BallGuide)
COMPONENT_LIST(RegisterField, Environment, Ball, GroundChecker, BallLandingSoundPlayer, BallStuckSolver,
               SoccerGoal, Net, Cushion, CornerSolver, Shadow)
COMPONENT_LIST(RegisterDolls, SoccerPlayer, Footballer, Player, Enemy, PlayerPositionReset, DirectionFlipper,
               EntityChecker, KickZone, HeadKickZone, Mood)
namespace Animations {
COMPONENT_LIST(RegisterAnimations, AnimationStateMachine)
}
namespace InputSystems {
COMPONENT_LIST(RegisterInput, UiInputSystem, StandaloneInputSystem, AiInputSystem)
}

} // namespace Game::SportClub::Soccer::Scripts

void RegisterMinigamesSportSoccer() {
    using namespace Game::SportClub::Soccer::Scripts;
    // A new list, unlike a new entry in a list, also needs its call here.
    RegisterMatch();
    RegisterField();
    RegisterDolls();
    Animations::RegisterAnimations();
    InputSystems::RegisterInput();
}
