#include "clubs/dance_draw/dance/photo/PhotoCamera.h"

#include "foundation/widgets/FlashLimit.h"
#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

using Game::Scripts::Components::FlashLimit;

COMPONENT(PhotoController, Component, TakePhoto)

Steps PhotoController::Photo() {
    if (FlashLimit::Take()) flash->SetEnabled(true);
    co_await NextFrame();
    flash->SetEnabled(false); // first, or the photo would be white
    photoCreator->SetPhoto();
}

} // namespace Location::DrawClub

namespace Location::RurerEdar {

COMPONENT(PhotoCreator, Component, SetPhoto)
COMPONENT(PhotoStandActivity, SwitchActivity)

constexpr float pauseBetweenPhotos = 1; // s

Steps PhotoCreator::PhotoProcess() {
    if (std::exchange(startProcess, true)) co_return;
    LocationSounds::PlayActivitySound(ActivityType::PHOTO_CAMERA);
    printScreenSaverController->ScreenshotProcess();
    co_await NextFrame();
    ShowSaved();
    Resources::UnloadUnused(); // earlier photos that hang in no frame; a child takes hundreds
    co_await Seconds(pauseBetweenPhotos);
    startProcess = false;
}

void PhotoCreator::ShowSaved() { spriteRenderer->sprite = printScreenSaverController->GetSavedSprite(); }

void PhotoStandActivity::OnAction() {
    projectorController->TakePhoto();
    isActive = false;
}

} // namespace Location::RurerEdar
