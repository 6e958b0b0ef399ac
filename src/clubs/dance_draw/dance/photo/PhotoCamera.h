#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "foundation/pictures/PrintScreenSaverController.h"
#include "location/life/things/switches/Switches.h"

namespace Location::RurerEdar {

/// Takes the photo, keeps it for the next day, and shows it on its screen.
class PhotoCreator : public Component {
public:
    /// Does nothing within a second of the last photo.
    void SetPhoto() { Start(PhotoProcess()); }

    FIELDS(printScreenSaverController, spriteRenderer)

protected:
    void OnStarted() override { ShowSaved(); }

private:
    Steps PhotoProcess();
    void ShowSaved();

    Ref<PrintScreenSaverController> printScreenSaverController;
    Ref<Engine::SpriteRenderer> spriteRenderer; ///< empty while there is no photo, or it is damaged
    bool startProcess = false;
};

} // namespace Location::RurerEdar

namespace Location::DrawClub {

/// The photo camera: a flash of one frame, then the photo.
class PhotoController : public Component {
public:
    void TakePhoto() { Start(Photo()); }

    FIELDS(photoCreator, flash)

private:
    Steps Photo();

    Ref<RurerEdar::PhotoCreator> photoCreator;
    Ref<Engine::SpriteRenderer> flash;
};

} // namespace Location::DrawClub

namespace Location::RurerEdar {

/// The camera on its tripod: each tap fires it.
class PhotoStandActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override {}

    FIELDS(projectorController)

private:
    Ref<DrawClub::PhotoController> projectorController;
};

} // namespace Location::RurerEdar
