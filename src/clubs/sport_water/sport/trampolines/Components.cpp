#include "clubs/sport_water/sport/trampolines/Trampolines.h"
#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterTrampolineComponents, TrampolineTaker, TrampolineBlueTaker, TrampolineBigController,
               BalloonActivity, BalloonController)

void RegisterTrampolines() {
    RegisterTrampolineComponents();
    PersonageTakersStateController::table.Add({TakerType::TRAMPOLINE_BIG}, StateOf<TrampolineBigTakerState>(),
                                              Leave({.mood = Mood::Tired}));
}

} // namespace Location::SportClub
