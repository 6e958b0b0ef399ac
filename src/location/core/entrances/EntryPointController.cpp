#include "location/core/entrances/EntryPointController.h"

#include "location/NotBuilt.h"

namespace Location {

void EntryPointController::Entry(PersonageController& doll) { ::Location::NotBuilt(); }
void EntryPointController::Exit() { ::Location::NotBuilt(); }
void EntryPointController::OnShown() { ::Location::NotBuilt(); }
void EntryPointController::OnHidden() { ::Location::NotBuilt(); }
void EntryPointController::ShowObjects(bool show) { ::Location::NotBuilt(); }
void EntryPointController::OnDollPicked(PersonageController& doll) { ::Location::NotBuilt(); }
void EntryPointController::OnDollLetGo(PersonageController& doll) { ::Location::NotBuilt(); }
void BackToLocationController::FocusOnLastCabinet() { ::Location::NotBuilt(); }
void BackToLocationController::SetPersonageOnPosition() { ::Location::NotBuilt(); }

} // namespace Location
