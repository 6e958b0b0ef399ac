#include "location/core/MovableActivity.h"

#include "location/NotBuilt.h"

namespace Location {

void MovableActivity::Action(ActivityTaker* place) { ::Location::NotBuilt(); }
void MovableActivity::BreakAction(ActivityTaker* place) { ::Location::NotBuilt(); }
void MovableActivity::OnDragStart() { ::Location::NotBuilt(); }
void MovableActivity::OnDrag() { ::Location::NotBuilt(); }
void MovableActivity::OnDragEnd() { ::Location::NotBuilt(); }
void MovableActivity::MoveOnPosition(Vec3 position) { ::Location::NotBuilt(); }
void MovableActivity::MoveOnLocalPosition(Vec3 position) { ::Location::NotBuilt(); }
void MovableActivity::CenteredPosition() { ::Location::NotBuilt(); }
void MovableActivity::BackOnStart() { ::Location::NotBuilt(); }
void MovableActivity::TryToBreakTaker() { ::Location::NotBuilt(); }
void MovableActivity::TryToBreakActivity() { ::Location::NotBuilt(); }
void MovableActivity::OnShown() { ::Location::NotBuilt(); }
void MovableActivity::OnHidden() { ::Location::NotBuilt(); }
void MovableActivity::Initialize() { ::Location::NotBuilt(); }
void MovableActivity::PostEventStartDrag() { ::Location::NotBuilt(); }
void MovableActivity::TryToSetTaker() { ::Location::NotBuilt(); }
void MovableActivity::ClampPosition() { ::Location::NotBuilt(); }
void MovableActivity::PlayStartDragSound() { ::Location::NotBuilt(); }
void MovableActivity::PlayEndDragSound() { ::Location::NotBuilt(); }
void MovableActivity::Move(const Vec3& to, bool isLocal) { ::Location::NotBuilt(); }

} // namespace Location
