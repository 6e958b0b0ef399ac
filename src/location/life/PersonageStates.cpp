#include "location/life/PersonageStates.h"

#include "location/NotBuilt.h"

namespace Location {

auto PersonageTakersStateController::GetCurrentActionState(TakerType kind, PersonageController& doll)
    -> std::shared_ptr<ATakerState> {
    ::Location::NotBuilt();
}
auto PersonageTakersStateController::GetCurrentBreakActionState(TakerType kind, PersonageController& doll)
    -> std::shared_ptr<ATakerState> {
    ::Location::NotBuilt();
}
auto PersonageActivitiesSatesController::GetCurrentActionState(ActivityType kind, PersonageController& doll)
    -> std::shared_ptr<AActivityState> {
    ::Location::NotBuilt();
}
auto PersonageActivitiesSatesController::GetCurrentBreakActionState(ActivityType kind,
                                                                    PersonageController& doll)
    -> std::shared_ptr<AActivityState> {
    ::Location::NotBuilt();
}

} // namespace Location
