#include "location/core/ActivityTaker.h"

#include "location/NotBuilt.h"

namespace Location {

bool ActivityTaker::IsCanBeStanded(const Activity& target) const { ::Location::NotBuilt(); }
void ActivityTaker::SetActivity(Activity& target) { ::Location::NotBuilt(); }
void ActivityTaker::BreakAction(Activity* target) { ::Location::NotBuilt(); }
void ActivityTaker::Release(Activity& held) { ::Location::NotBuilt(); }
void ActivityTaker::ResetActivity(Activity& target) { ::Location::NotBuilt(); }
void ActivityTaker::ResetAllActivities() { ::Location::NotBuilt(); }
void ActivityTaker::ResetAllActivitiesWithoutTyped(const Kinds& kept) { ::Location::NotBuilt(); }
auto ActivityTaker::HeldActivities() const -> std::vector<Ref<Activity>> { ::Location::NotBuilt(); }
auto ActivityTaker::TryToFindActivities(ActivityType kind) const -> std::vector<Ref<Activity>> {
    ::Location::NotBuilt();
}
auto ActivityTaker::TryToFindActivity() const -> Ref<Activity> { ::Location::NotBuilt(); }
auto ActivityTaker::TryToFindActivity(ActivityType kind) const -> Ref<Activity> { ::Location::NotBuilt(); }
bool ActivityTaker::MakeRoomFor(Activity& target) { ::Location::NotBuilt(); }

} // namespace Location
