#include "location/core/scene/SceneInitializerLocationBase.h"

#include "location/NotBuilt.h"

namespace Location {

void LocationUIController::ShowUIElements(bool show) { ::Location::NotBuilt(); }
void SceneInitializerLocationBase::OnCreated() { ::Location::NotBuilt(); }
void SceneInitializerLocationBase::OnStarted() { ::Location::NotBuilt(); }

} // namespace Location
