#include "clubs/sport_water/water/courts/CourtStates.h"
#include "engine/objects/Class.h"
#include "location/life/states/BreakStates.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterCourtComponents, ABallCourt, VolleyBallPlaceController, WaterBallPlaceController,
               WaterGamePlacesController, VolleyBallController, VolleyBallActivity, WaterBallController,
               BallStartTakerInitializator, WaterBallActivity, PoolBallsThrower)

void RegisterCourts() {
    RegisterCourtComponents();
    auto& places = PersonageTakersStateController::table;
    places.Add({TakerType::VOLLEY_BALL_PLACE}, Join(), StateOf<VolleyBallBreakTakerState>());
    places.Add<WaterBallPlaceTakerState, WaterBallPlaceBreakTakerState>({TakerType::WATER_BALL_PLACE});

    auto& things = PersonageActivitiesSatesController::table;
    const auto letGo = LetGo({.mayWish = true});
    things.Add({ActivityType::VOLLEY_BALL}, StateOf<VolleyBallActivityState>(), letGo);
    things.Add({ActivityType::WATER_BALL}, StateOf<WaterBallActivityState>(), letGo);
}

} // namespace Location::WaterClub
