#include "location/core/camera/CameraFollow.h"

#include "location/NotBuilt.h"

namespace Location {

void CameraFollow::Stop() { ::Location::NotBuilt(); }
void CameraFollow::StartFix() { ::Location::NotBuilt(); }
void CameraFollow::MoveCamera(Object& target) { ::Location::NotBuilt(); }
void CameraFollow::StartMove(Object& target, bool frezeYposition, bool needToFixOnTheEnd) {
    ::Location::NotBuilt();
}
void CameraFollow::SetOnPos(Vec3 target, bool frezeYposition, bool useTween) { ::Location::NotBuilt(); }
void CameraFollow::ShowPanelInTutorial() { ::Location::NotBuilt(); }
void CameraFollow::HidePanelInTutorial() { ::Location::NotBuilt(); }
void CameraFollow::OnShown() { ::Location::NotBuilt(); }
void CameraFollow::OnHidden() { ::Location::NotBuilt(); }
void CameraFollow::OnPhysicsStep() { ::Location::NotBuilt(); }
void VisibleOnCameraController::OnShown() { ::Location::NotBuilt(); }
void VisibleOnCameraController::OnHidden() { ::Location::NotBuilt(); }
void VisibleOnCameraController::OnFixEnd() { ::Location::NotBuilt(); }

} // namespace Location
