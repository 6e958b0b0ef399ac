#include "location/core/TouchChecker.h"

#include "location/NotBuilt.h"

namespace Location {

auto TouchChecker::GetObjectToDrop(const Activity& dropped) -> Ref<ActivityTaker> { ::Location::NotBuilt(); }
auto TouchChecker::Pointer() -> Vec3 { ::Location::NotBuilt(); }
void TouchChecker::OnShown() { ::Location::NotBuilt(); }
void TouchChecker::OnHidden() { ::Location::NotBuilt(); }
void TouchChecker::OnTouchStart(const Engine::Gesture& touch) { ::Location::NotBuilt(); }
void TouchChecker::OnTouchDown(const Engine::Gesture& touch) { ::Location::NotBuilt(); }
void TouchChecker::OnTouchUp() { ::Location::NotBuilt(); }
void TouchChecker::OnTwist(const Engine::Gesture& touch) { ::Location::NotBuilt(); }
void TouchChecker::OnTwistEnd() { ::Location::NotBuilt(); }
void TouchChecker::OnPinchIn(const Engine::Gesture& touch) { ::Location::NotBuilt(); }
void TouchChecker::OnPinchOut(const Engine::Gesture& touch) { ::Location::NotBuilt(); }
void TouchChecker::OnPinchEnd() { ::Location::NotBuilt(); }
auto TouchChecker::GetHits() const -> std::vector<Ref<Object>> { ::Location::NotBuilt(); }
void TouchChecker::StartDragCheckHit() { ::Location::NotBuilt(); }
void TouchChecker::EndTapCheckHit(const std::vector<Ref<Object>>& hits) { ::Location::NotBuilt(); }

} // namespace Location
