#include "location/core/entrances/PlayButtonController.h"

#include "location/NotBuilt.h"

namespace Location {

void PlayButtonController::OnButtonPlayClick() { ::Location::NotBuilt(); }
void PlayButtonController::EnterFailure() { ::Location::NotBuilt(); }
void PlayButtonController::OnCreated() { ::Location::NotBuilt(); }
void PlayButtonController::OnShown() { ::Location::NotBuilt(); }
void PlayButtonController::OnHidden() { ::Location::NotBuilt(); }
void PlayButtonController::OnEntryPoint(EntryPointController& entrance, PersonageController& doll) {
    ::Location::NotBuilt();
}
void PlayButtonController::OutPointEntry() { ::Location::NotBuilt(); }
void PlayButtonController::Appear(Vec3 at) { ::Location::NotBuilt(); }
void PlayButtonController::Fill() { ::Location::NotBuilt(); }
void PlayButtonController::Stop() { ::Location::NotBuilt(); }
void PlayButtonController::Hide() { ::Location::NotBuilt(); }

} // namespace Location
