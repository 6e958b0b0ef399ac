#include "location/core/IGamePlace.h"

#include "location/NotBuilt.h"

namespace Location {

void APersonageActivitiesChecker::OnShown() { ::Location::NotBuilt(); }
void APersonageActivitiesChecker::OnHidden() { ::Location::NotBuilt(); }

} // namespace Location
