#include "clubs/sport_water/water/sprays/FallingWaterActivity.h"

namespace Location::WaterClub {

COMPONENT(FallingWaterActivity, SwitchActivity)

void FallingWaterActivity::OnAction() {
    if (IsRunning()) return;
    falling.Play(ActionsTypes::WATER_FALL, distanceSoundVolumeController);
    Turn(true);
}

void FallingWaterActivity::OnBreakAction() {
    if (!IsRunning()) return;
    falling.Stop();
    Turn(false);
}

} // namespace Location::WaterClub
