#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "foundation/pictures/PrintScreenSaverController.h"

namespace Location::DrawClub {

/// Shows a picture that was saved, or nothing.
class FreePaintingScreenLoader : public Component {
public:
    /// In place of the one before, which is gone then.
    void LoadPhoto();

protected:
    void OnStarted() override { LoadPhoto(); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<PrintScreenSaverController> printScreenSaverController;
    FIELDS(spriteRenderer, printScreenSaverController)

    Ref<Engine::Sprite> photo;
};

/// Saves one, when a scene file calls it.
class FreePaintingScreenSaver : public Component {
public:
    void SetPhoto() { printScreenSaverController->ScreenshotProcess(); }

private:
    Ref<PrintScreenSaverController> printScreenSaverController;
    FIELDS(printScreenSaverController)
};

} // namespace Location::DrawClub
