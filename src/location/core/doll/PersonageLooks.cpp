#include "location/core/doll/PersonageLooks.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonageShine::Initialize(bool isMaster) { ::Location::NotBuilt(); }
void PersonageShine::Show(bool show) { ::Location::NotBuilt(); }
void PersonageShadowController::Show(bool show) { ::Location::NotBuilt(); }
void PersonageShadowController::OnCreated() { ::Location::NotBuilt(); }
void PersonageShadowController::OnFrame() { ::Location::NotBuilt(); }
void PersonageCompleteIndicatorEffect::StartFill(float seconds) { ::Location::NotBuilt(); }
void PersonageCompleteIndicatorEffect::StopFill() { ::Location::NotBuilt(); }

} // namespace Location
