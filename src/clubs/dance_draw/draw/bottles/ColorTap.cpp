#include "clubs/dance_draw/draw/bottles/ColorTap.h"

#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(DiagramColoredItemController, Component)
COMPONENT(DiagramColoredItemActivity, StationaryActivity)
COMPONENT(DiagramColorsTapController, ABottleFiller)

void DiagramColoredItemActivity::Action(ActivityTaker*) {
    tapOn.Raise(controller->GetSpriteColor());
    LocationSounds::PlayActivitySound(ActivityType::DIAGRAM_PALETE_ITEM);
}

void DiagramColorsTapController::OnShown() {
    DiagramColoredItemActivity::tapOn.Add(&links, [this](Color color) { OnColor(color); });
}

void DiagramColorsTapController::OnColor(Color color) {
    if (!CanFill()) return;
    TapOn(true);
    Fill(color);
    Start(delayStopRoutine, StopSoon());
}

Steps DiagramColorsTapController::StopSoon() {
    co_await Seconds(pourTime);
    TapOn(false);
}

} // namespace Location::DrawClub
