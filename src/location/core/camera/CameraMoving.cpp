#include "location/core/camera/CameraMoving.h"

#include "location/NotBuilt.h"

namespace Location {

void CameraMoving::Play() { ::Location::NotBuilt(); }
void CameraMoving::Stop() { ::Location::NotBuilt(); }
void CameraMoving::StopParial() { ::Location::NotBuilt(); }
void CameraMoving::OnShown() { ::Location::NotBuilt(); }
void CameraMoving::OnHidden() { ::Location::NotBuilt(); }
void CameraMoving::OnLateFrame() { ::Location::NotBuilt(); }
void CameraMoving::StartDrag() { ::Location::NotBuilt(); }
void CameraMoving::OnDrag() { ::Location::NotBuilt(); }
void CameraMoving::EndDrag() { ::Location::NotBuilt(); }

} // namespace Location
