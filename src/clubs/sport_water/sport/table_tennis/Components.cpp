#include "clubs/sport_water/sport/table_tennis/TennisStates.h"
#include "location/life/states/ItemForms.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterTableTennisComponents, TennisBallGameController, TennisTableController,
               TennisRacquetActivity, TennisBallActivity)

void RegisterTableTennis() {
    RegisterTableTennisComponents();
    PersonageTakersStateController::table.Add({TakerType::TENNIS_PLACE}, StateOf<TennisTableTakerState>(),
                                              LeaveGame());
    PersonageActivitiesSatesController::table.Add({ActivityType::TENNIS_RACQUET},
                                                  StateOf<TennisRacquetActivityState>(),
                                                  LetGo({.props = true, .mayWish = true}));
}

} // namespace Location::SportClub
