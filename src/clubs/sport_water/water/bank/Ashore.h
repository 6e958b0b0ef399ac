#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location::WaterClub {

/// Puts her on the nearest point of the place's APushedObjectController, within her own bounds. A place
/// without one puts her at the world's origin.
void PutAshore(PersonageController& doll, const ActivityTaker& place);

/// The place that she has just left will not have her: she stands beside it, and shows a life buoy.
void SendForLifeBuoy(PersonageController& doll, const ActivityTaker& place);

} // namespace Location::WaterClub
