#include "clubs/dance_draw/draw/craft/ScissorsState.h"
#include "engine/objects/Class.h"

namespace Location::DrawClub {

COMPONENT_LIST(RegisterCraftTools, PencilBrushActivity, MeterActivity, ScissorsActivity)

void RegisterCraft() {
    RegisterCraftTools();
    PersonageActivitiesSatesController::table.Add({ActivityType::SCISSORS}, StateOf<SccissorsActivityState>(),
                                                  Done());
}

} // namespace Location::DrawClub
