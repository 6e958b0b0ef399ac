#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/StationaryActivity.h"

namespace Location::RurerEdar {

/// Where a photo shows: on the printed sheet, or in a frame.
class FrameImageController : public Component {
public:
    void SetImage(Ref<Engine::Sprite> sprite) { spriteRenderer->sprite = std::move(sprite); }

    FIELDS(spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

/// Draws a blank sheet in at the top, and hands the current photo out below.
class PrinterController : public Component {
public:
    /// Does nothing before there is a photo, nor until the sheet before has been framed.
    void PrinterOn();
    /// Ready for the next sheet.
    void PrinterReset();

    FIELDS(photoSprite, paperUp, paperDown, printerFrameImage, paperDownActivity)

protected:
    void OnCreated() override;

private:
    Ref<Engine::SpriteRenderer> photoSprite; ///< shows what is to be printed
    Ref<Transform> paperUp, paperDown;
    Ref<FrameImageController> printerFrameImage;
    Ref<Activity> paperDownActivity; ///< its collider is off until the sheet is out
    Vec3 paperUpStartPosition, paperDownStartPosition;
    bool printingInProcess = false;
};

/// Each tap on the printer sounds, and asks for a sheet.
class PrinterActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;

    FIELDS(controller)

private:
    Ref<PrinterController> controller;
};

} // namespace Location::RurerEdar
