#include "location/spare/entrances/RoomBlocker.h"

#include "location/core/entrances/PlayButtonController.h"

namespace Location {

COMPONENT(RoomBlockerController, Component)
COMPONENT(RoomBlockerActivator, Component, Activate, OnActivate)

void RoomBlockerActivator::OnShown() {
    EntryPointController::onEntryPoint.Add(
        &links, [this](EntryPointController&, PersonageController&) { Activate(true); });
    EntryPointController::outPointEntry.Add(&links, [this] { Activate(false); });
    PlayButtonController::enterFailure.Add(&links, [this] { Activate(false); });
}

} // namespace Location
