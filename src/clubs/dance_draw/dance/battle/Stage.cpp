#include "clubs/dance_draw/dance/battle/Stage.h"

#include "location/core/StationaryActivity.h"

namespace Location::RurerEdar {

COMPONENT(StageTaker, ActivityTaker)
COMPONENT(StationaryActivitiesEventsHanlder, Component)

void StationaryActivitiesEventsHanlder::OnShown() {
    StationaryActivity::tapOn.Add(this, &StationaryActivitiesEventsHanlder::OnTap);
}

void StationaryActivitiesEventsHanlder::OnHidden() {
    StationaryActivity::tapOn.Remove(this, &StationaryActivitiesEventsHanlder::OnTap);
}

} // namespace Location::RurerEdar
