#include "clubs/dance_draw/dance/photo/Printer.h"

#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

using Engine::Tween;

COMPONENT(FrameImageController, Component)
COMPONENT(PrinterController, Component, PrinterOn, PrinterReset)
COMPONENT(PrinterActivity, StationaryActivity)

constexpr float printedY = -0.8f; // where each half of the sheet ends, in its parent
constexpr float feedTime = 3;     // s for each half
constexpr float passTime = 1;     // s until the sheet shows at the slot

void PrinterController::OnCreated() {
    paperUpStartPosition = paperUp->LocalPosition();
    paperDownStartPosition = paperDown->LocalPosition();
}

void PrinterController::PrinterOn() {
    if (!photoSprite->sprite || std::exchange(printingInProcess, true)) return;
    printerFrameImage->SetImage(photoSprite->sprite);
    Tween::MoveLocalY(paperUp, printedY, feedTime);
    Tween::MoveLocalY(paperDown, printedY, feedTime).Delay(passTime).Then(this, [this] {
        paperDownActivity->EnableCollider(true);
    });
}

void PrinterController::PrinterReset() {
    paperDownActivity->EnableCollider(false);
    paperUp->SetLocalPosition(paperUpStartPosition);
    paperDown->SetLocalPosition(paperDownStartPosition);
    printingInProcess = false;
}

void PrinterActivity::Action(ActivityTaker* place) {
    StationaryActivity::Action(place);
    isActive = false;
    controller->PrinterOn();
    LocationSounds::PlayTakerSound(TakerType::PRINTER_MACHINE);
}

} // namespace Location::RurerEdar
