#include "clubs/sport_water/sport/rugby/RugbyStates.h"
#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterRugbyPlace, RugbyPlaceController)

void RegisterRugby() {
    RegisterRugbyPlace();
    PersonageTakersStateController::table.Add({TakerType::RUGBY_PLACE}, StateOf<RugbyTakerState>(),
                                              LeaveGame());
    PersonageActivitiesSatesController::table.Add({ActivityType::OVOID_BALL},
                                                  StateOf<RugbyBallActivityState>(),
                                                  LetGo({.props = true, .mayWish = true}));
}

} // namespace Location::SportClub
