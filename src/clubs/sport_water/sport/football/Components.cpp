#include "engine/objects/Class.h"
#include "location/life/games/GamePlayerState.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterField, FootballFieldController, GatesController, FootballBallGameController,
               FootBallController, GameFootBallActivity)

void RegisterFootball() {
    RegisterField();
    PersonageTakersStateController::table.Add({TakerType::FOOTBALL_FIELD}, Join({.takesNothing = true}),
                                              WalkOffWithin(1.5f));
}

} // namespace Location::SportClub
