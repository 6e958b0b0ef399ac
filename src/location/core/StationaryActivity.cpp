#include "location/core/StationaryActivity.h"

#include "location/NotBuilt.h"

namespace Location {

void StationaryActivity::OnHidden() { ::Location::NotBuilt(); }
void StationaryActivity::OnTouchUp() { ::Location::NotBuilt(); }

} // namespace Location
