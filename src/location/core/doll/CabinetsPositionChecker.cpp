#include "location/core/doll/CabinetsPositionChecker.h"

#include "location/NotBuilt.h"

namespace Location {

void CabinetsPositionChecker::CheckFirstCabinetByPosition(Vec3 position) { ::Location::NotBuilt(); }
auto CabinetsPositionChecker::Find(float x) const -> const CabinetData* { ::Location::NotBuilt(); }
void CabinetsPositionChecker::CheckPosition(float y) { ::Location::NotBuilt(); }

} // namespace Location
