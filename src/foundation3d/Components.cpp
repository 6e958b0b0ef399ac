#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterHitEffects, TableEffect)

namespace Location::SportClub {
COMPONENT_LIST(RegisterSegments, SegmentControl)
}

void RegisterFoundation3d() {
    RegisterHitEffects();
    Location::SportClub::RegisterSegments();
}
