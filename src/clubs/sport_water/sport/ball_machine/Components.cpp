#include "clubs/sport_water/sport/ball_machine/MachineStates.h"
#include "location/life/states/ItemForms.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterBallMachineComponents, BallsMachineController, BallsMachineTaker,
               BadmintonPlaceController, BaseBallRaquetActivity, BadmintonBallActivity, BaseballBallActivity)

void RegisterBallMachine() {
    RegisterBallMachineComponents();
    PersonageTakersStateController::table.Add({TakerType::BADMINTON_PLACE}, StateOf<BadmintonTakerState>(),
                                              WalkOffWithin(0.5f));
    PersonageActivitiesSatesController::table.Add(
        {ActivityType::BADMINTON_RACQUET, ActivityType::BASEBALL_BAT}, StateOf<RacquetActivityState>(),
        LetGo({.props = true, .mayWish = true}));
}

} // namespace Location::SportClub
