#include "location/life/ATakerState.h"

#include "location/NotBuilt.h"

namespace Location {

void ATakerState::StopPlay() { ::Location::NotBuilt(); }

} // namespace Location
