#pragma once

#include "clubs/dance_draw/dance/photo/Printer.h"
#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"

namespace Location::RurerEdar {

/// The two looks of the printed sheet: cut off at the printer's slot, and whole in the hand.
class PrinterPaperController : public Component {
public:
    void OnStartDrag() { ShowInPrinter(false); }
    void OnEndDrag() { ShowInPrinter(true); }
    Ref<Engine::Sprite> GetSprite() const { return targetImage->sprite; }

    FIELDS(simplePaper, printerPaper, mask, targetImage)

private:
    void ShowInPrinter(bool isIn);

    Ref<Object> simplePaper, printerPaper;
    Ref<Engine::SpriteMask> mask;
    Ref<Engine::SpriteRenderer> targetImage;
};

/// The printed sheet. It leaves its photo in a frame and returns unseen, to be printed again; from anywhere
/// else it flies back to the slot.
class PrinterPaperActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void OnDragStart() override;
    void OnDragEnd() override;

    FIELDS(printerController, paperController)

protected:
    void OnCreated() override;
    void PlayStartDragSound() override;

private:
    void Arrive();

    Ref<PrinterController> printerController;
    Ref<PrinterPaperController> paperController;
    bool isAway = false; ///< from the slot
    bool isFramed = false;
};

/// A frame on the wall: it shows the last photo that was brought to it.
class PhotoFrameTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;

    FIELDS(imageController)

private:
    Ref<FrameImageController> imageController;
};

} // namespace Location::RurerEdar
