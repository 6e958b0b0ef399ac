#include "location/core/doll/PersonageActivity.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonageActivity::Action(ActivityTaker* place) { ::Location::NotBuilt(); }
void PersonageActivity::BreakAction(ActivityTaker* place) { ::Location::NotBuilt(); }
void PersonageActivity::OnDragStart() { ::Location::NotBuilt(); }
void PersonageActivity::OnDragEnd() { ::Location::NotBuilt(); }
void PersonageActivity::GoStand(std::optional<Vec3> point) { ::Location::NotBuilt(); }
void PersonageActivity::GoSit(TakerType chair) { ::Location::NotBuilt(); }
void PersonageActivity::GoEndStand(Callback<> then, std::optional<Vec3> point) { ::Location::NotBuilt(); }
void PersonageActivity::StartStandRoutine(std::optional<Vec3> point) { ::Location::NotBuilt(); }
void PersonageActivity::StartSitRoutine(TakerType chair) { ::Location::NotBuilt(); }
void PersonageActivity::EndStandRoutine(ActivityTaker& place, Callback<> then) { ::Location::NotBuilt(); }
void PersonageActivity::EndSitRoutine(ActivityTaker& place, Callback<> then) { ::Location::NotBuilt(); }
void PersonageActivity::ResetParent() { ::Location::NotBuilt(); }
void PersonageActivity::Initialize() { ::Location::NotBuilt(); }
void PersonageActivity::FreeTaker() { ::Location::NotBuilt(); }
void PersonageActivity::ResetTaker() { ::Location::NotBuilt(); }
void PersonageActivity::KillAllMovements() { ::Location::NotBuilt(); }
void PersonageActivity::AfterMoveFromTaker() { ::Location::NotBuilt(); }
void PersonageActivity::OnFrame() { ::Location::NotBuilt(); }
void PersonageActivity::ClampPosition() { ::Location::NotBuilt(); }
void PersonageActivity::PlayStartDragSound() { ::Location::NotBuilt(); }
void PersonageActivity::PlayEndDragSound() { ::Location::NotBuilt(); }
void PersonageActivity::PickUp() { ::Location::NotBuilt(); }
void PersonageActivity::PutDown() { ::Location::NotBuilt(); }
void PersonageActivity::MoveFromTaker() { ::Location::NotBuilt(); }
bool PersonageActivity::TryToPutOnPlace() { ::Location::NotBuilt(); }
bool PersonageActivity::IsPlayingExceptionForMovingActivity() const { ::Location::NotBuilt(); }
void PersonageActivity::ShowDragDirection() { ::Location::NotBuilt(); }
Steps PersonageActivity::StandOnFoot(std::optional<Vec3> point) { ::Location::NotBuilt(); }
Steps PersonageActivity::SitOnFoot(TakerType chair) { ::Location::NotBuilt(); }
Steps PersonageActivity::LeaveOnFoot(Ref<ActivityTaker> place, Callback<> then, bool slides) {
    ::Location::NotBuilt();
}
Steps PersonageActivity::WantIt() { ::Location::NotBuilt(); }
float PersonageActivity::Go(Vec3 to) { ::Location::NotBuilt(); }

} // namespace Location
