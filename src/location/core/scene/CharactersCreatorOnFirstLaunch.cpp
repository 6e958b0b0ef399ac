#include "location/core/scene/CharactersCreatorOnFirstLaunch.h"

#include "location/NotBuilt.h"

namespace Location {

void CharactersCreatorOnFirstLaunch::Initialize() { ::Location::NotBuilt(); }
void CharactersCreatorOnFirstLaunch::OnStarted() { ::Location::NotBuilt(); }

} // namespace Location
