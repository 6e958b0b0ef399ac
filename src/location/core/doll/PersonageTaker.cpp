#include "location/core/doll/PersonageTaker.h"

#include "location/NotBuilt.h"

namespace Location {

bool PersonageTaker::IsCanUsed(const Activity& target) { ::Location::NotBuilt(); }
void PersonageTaker::SetActivity(Activity& target) { ::Location::NotBuilt(); }
void PersonageTaker::Action(Activity& target) { ::Location::NotBuilt(); }
void PersonageTaker::BreakAction(Activity* target) { ::Location::NotBuilt(); }
void PersonageTaker::KillAllMovements() { ::Location::NotBuilt(); }
void PersonageTaker::SetActivityPosition(ActivityType kind) { ::Location::NotBuilt(); }
bool PersonageTaker::IsTakenOn(const ActivityTaker& place, ActivityType kind) const {
    ::Location::NotBuilt();
}
void PersonageActivitiesRaycaster::Checking(int direction) { ::Location::NotBuilt(); }
bool PersonageActivitiesRaycaster::IsWanted(ActivityTaker& place, int direction) const {
    ::Location::NotBuilt();
}

} // namespace Location
