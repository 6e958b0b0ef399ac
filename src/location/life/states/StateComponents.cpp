#include "location/life/states/StateComponents.h"

#include "engine/draw/Animator.h"
#include "location/core/ActivityTaker.h"
#include "location/sounds/DistanceSoundVolumeController.h"

namespace Location {

COMPONENT(TrampolineController, Component)
COMPONENT(TrampolineSmallController, TrampolineController)
COMPONENT(WaterTrampolineController, TrampolineController)
COMPONENT(HangingHoopController, Component, EnableHoop)
COMPONENT(WigController, Component, PostEvent)

void WaterTrampolineController::StartAnimation() { animator->Trigger("Start"); }
void WaterTrampolineController::StopAnimation() { animator->Trigger("Stop"); }

void WigController::SetNewWig(const OutfitVariant& style) {
    outfitVariant = style;
    if (spriteRenderer) spriteRenderer->sprite = style.sprite;
}

} // namespace Location
