#include "clubs/dance_draw/dance/photo/PrinterPaper.h"

#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

COMPONENT(PrinterPaperController, Component)
COMPONENT(PrinterPaperActivity, MovableActivity)
COMPONENT(PhotoFrameTaker, ActivityTaker)

void PrinterPaperController::ShowInPrinter(bool isIn) {
    printerPaper->SetActive(isIn);
    simplePaper->SetActive(!isIn);
    mask->SetEnabled(isIn);
    targetImage->mask = isIn ? Engine::MaskInteraction::VisibleInside : Engine::MaskInteraction::None;
}

// ---- the sheet ----

void PrinterPaperActivity::OnCreated() {
    MovableActivity::OnCreated();
    onStartPosition.Add(this, &PrinterPaperActivity::Arrive);
}

void PrinterPaperActivity::PlayStartDragSound() {
    LocationSounds::PlayActionSound(ActionsTypes::POSTER_START_DRAG);
}

void PrinterPaperActivity::OnDragStart() {
    MovableActivity::OnDragStart();
    // Caught on its way back it keeps its home: outside the mask nobody would find it again.
    if (!std::exchange(isAway, true)) startPosition = transform->Position();
    paperController->OnStartDrag();
}

void PrinterPaperActivity::OnDragEnd() {
    if (!isThisObject) return;
    MovableActivity::OnDragEnd();
    paperController->OnEndDrag();
}

void PrinterPaperActivity::Action(ActivityTaker* place) {
    if (!place || place->takerType != TakerType::PHOTO_FRAME) return;
    isFramed = true;
    BreakAction(place);
    ShowImages(*object, false);
    EnableCollider(false);
    LocationSounds::PlayActionSound(ActionsTypes::POSTER_PUT_ON);
}

void PrinterPaperActivity::Arrive() {
    isAway = false;
    if (!std::exchange(isFramed, false)) return;
    printerController->PrinterReset();
    ShowImages(*object, true);
}

// ---- the frame ----

void PhotoFrameTaker::Action(Activity& target) {
    if (target.activityType != ActivityType::PRINTER_PAPER) return;
    BreakAction(&target);
    imageController->SetImage(target.Get<PrinterPaperController>()->GetSprite());
}

} // namespace Location::RurerEdar
