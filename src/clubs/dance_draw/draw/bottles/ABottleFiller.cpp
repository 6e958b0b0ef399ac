#include "clubs/dance_draw/draw/bottles/ABottleFiller.h"

namespace Location::DrawClub {

COMPONENT(ABottleFiller, Component)
COMPONENT(BottleFillerTaker, ActivityTaker)

void ABottleFiller::OnItemCame(const Activity& item) {
    if (item.activityType != ActivityType::EMPTY_BOTTLE) return;
    targetBottleController = item.Get<EmptyBottleController>();
    OnBottleChanged();
}

void ABottleFiller::OnItemLeft(const Activity* item) {
    if (item && item->activityType != ActivityType::EMPTY_BOTTLE) return;
    targetBottleController = nullptr;
    OnBottleChanged();
}

void ABottleFiller::Fill(Color color) {
    lineSpriteRenderer->color = color;
    targetBottleController->SetLiquidColor(color);
    targetBottleController->FillLiquid();
}

void ABottleFiller::ShowStream(bool on, LoopSound::Kind sound) {
    line->SetActive(on);
    if (on)
        pouring.Play(sound, distanceSoundVolumeController);
    else
        pouring.Stop();
}

void BottleFillerTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    controller->OnItemLeft(target);
}

} // namespace Location::DrawClub
