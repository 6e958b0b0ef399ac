#include "location/core/Activity.h"

#include "location/NotBuilt.h"

namespace Location {

void Activity::EnableCollider(bool on) { ::Location::NotBuilt(); }
void Activity::EnableAllColliders(Object& root, bool on) { ::Location::NotBuilt(); }
void Activity::ShowImages(Object& root, bool show) { ::Location::NotBuilt(); }

} // namespace Location
