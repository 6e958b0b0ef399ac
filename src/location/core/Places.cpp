#include "location/core/Places.h"

#include "location/NotBuilt.h"

namespace Location {

void ChairTaker::Action(Activity& target) { ::Location::NotBuilt(); }
void FreeTableTaker::SetActivity(Activity& target) { ::Location::NotBuilt(); }
void AStartTakerInializator::SetOnTaker() { ::Location::NotBuilt(); }

} // namespace Location
