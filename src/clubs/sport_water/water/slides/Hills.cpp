#include "clubs/sport_water/water/slides/Hills.h"

namespace Location::WaterClub {

COMPONENT(HillTaker, ActivityTaker)
COMPONENT(HillsController, APushedObjectController)

constexpr float waterfallVolume = 0.5f;

void HillsController::OnStarted() {
    if (!distanceSoundVolumeController) return;
    distanceSoundVolumeController->maxSound = waterfallVolume;
    waterfall.Play(ActionsTypes::WATER_FALL, distanceSoundVolumeController, 0, waterfallVolume);
}

void HillsController::PlayLifeBuoyHint() {
    if (lifeBuoyStackController) lifeBuoyStackController->PlayHint();
}

} // namespace Location::WaterClub
