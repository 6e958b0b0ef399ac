#include "engine/objects/Class.h"

namespace Location {
COMPONENT_LIST(RegisterObjects, LocationController)
}

/// Clubs and the dolls in them.
void RegisterLocation() { Location::RegisterObjects(); }
