#include "location/core/doll/PersonagePropsController.h"

#include "location/NotBuilt.h"

namespace Location {

void PersonagePropsController::SetProps(ActivityType kind, int id) { ::Location::NotBuilt(); }
void PersonagePropsController::SetProps(TakerType kind, int id) { ::Location::NotBuilt(); }
void PersonagePropsController::RemoveProps() { ::Location::NotBuilt(); }
void PersonagePropsController::AttachmentOff(ActivityType kind, int id) { ::Location::NotBuilt(); }
void PersonagePropsController::AttachmentOn(ActivityType kind) { ::Location::NotBuilt(); }
void PersonagePropsController::AttachmentOn(ActivityType kind, int id) { ::Location::NotBuilt(); }
void PersonagePropsController::Show(const Prop& prop, int id) { ::Location::NotBuilt(); }

} // namespace Location
