#include "clubs/sport_water/sport/bowling/BowlingStates.h"
#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterBowlingParts, BowlingPlaceController, BowlingBallRoadController,
               BowlingBallGameController, SkittleController, ActivityGameButtonStartController,
               BowlingScoreController, BowlingBallHolderController, BowlingBallHolderTaker,
               BallMashineAutomatController, BowlingBallController, BowlingBallActivity, BowlingBagController,
               BagStaticActivity, BagActivity, BowlingShoesController)

void RegisterBowling() {
    RegisterBowlingParts();
    PersonageTakersStateController::table.Add({TakerType::BOWLING_PLACE}, StateOf<BowlingTakerState>(),
                                              LeaveGame());
    PersonageActivitiesSatesController::table.Add<BowlingShoesActivityState, BowlingShoesBreakActivityState>(
        {ActivityType::BOWLING_SHOES});
}

} // namespace Location::SportClub
