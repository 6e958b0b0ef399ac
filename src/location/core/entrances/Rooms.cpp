#include "location/core/entrances/Rooms.h"

#include "location/NotBuilt.h"

namespace Location {

void RoomEnterController::OnStarted() { ::Location::NotBuilt(); }
void RoomEnterController::OnShown() { ::Location::NotBuilt(); }
void RoomEnterController::OnHidden() { ::Location::NotBuilt(); }
void RoomEnterController::OnTouchUp() { ::Location::NotBuilt(); }

} // namespace Location
