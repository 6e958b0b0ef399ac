#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location::WaterClub {

/// Puts her on the nearest point of the place's APushedObjectController, or beside whoever stands there,
/// within her own bounds. A place without one puts her at the world's origin.
void PutAshore(PersonageController& doll, const ActivityTaker& place);

/// The place won't have her: she is off it again, before she counted as on it.
void SendOff(PersonageController& doll, ActivityTaker& place);
/// The same, and she stands beside it, and shows a life buoy.
void SendForLifeBuoy(PersonageController& doll, ActivityTaker& place);

} // namespace Location::WaterClub
