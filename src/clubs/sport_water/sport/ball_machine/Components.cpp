#include "clubs/sport_water/sport/ball_machine/MachineStates.h"
#include "location/life/states/ItemForms.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterBallMachineComponents, BallsMachineController, BallsMachineTaker,
               BadmintonPlaceController, BaseBallRaquetActivity, BadmintonBallActivity, BaseballBallActivity)

void RegisterBallMachine() {
    RegisterBallMachineComponents();
    PersonageTakersStateController::table.Add<BadmintonTakerState, BadmintonBreakTakerState>(
        {TakerType::BADMINTON_PLACE});
    PersonageActivitiesSatesController::table.Add(
        {ActivityType::BADMINTON_RACQUET, ActivityType::BASEBALL_BAT}, StateOf<RacquetActivityState>(),
        LetGo({.props = true, .mayWish = true}));
}

} // namespace Location::SportClub
