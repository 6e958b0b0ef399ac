#include "clubs/sport_water/water/slides/HillStates.h"
#include "clubs/sport_water/water/slides/Hills.h"
#include "engine/objects/Class.h"
#include "location/life/states/PersonageStates.h"

namespace Location::WaterClub {

COMPONENT_LIST(RegisterSlideComponents, HillTaker, HillsController, ElevatorController)

void RegisterSlides() {
    RegisterSlideComponents();
    PersonageTakersStateController::table.Add<HillTakerState, HillBreakTakerState>(
        {TakerType::LILIAK_HILL1, TakerType::CENTER_HILL1, TakerType::YELLOW_HILL1});
}

} // namespace Location::WaterClub
