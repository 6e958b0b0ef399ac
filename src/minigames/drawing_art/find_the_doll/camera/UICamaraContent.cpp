#include "minigames/drawing_art/find_the_doll/camera/UICamaraContent.h"

#include "engine/tween/LookTween.h"

namespace ArtClub::FindTheDoll {

COMPONENT(UICamaraContent, Component)

constexpr float photoDelay = 0.2f;               // s from the tap to the zoom
constexpr float photoHeight = 1.8f;              // units from her feet to the middle of the photo
constexpr float flashLead = 0.1f;                // s before the zoom is closest
constexpr float flashIn = 0.2f, flashOut = 0.1f; // s

Steps UICamaraContent::TakePhoto(float x, float y) {
    co_await RealSeconds(photoDelay);
    soundHandler->FindVUB();
    cameraScaler->ScaleTo(CameraPlace(x, y + photoHeight));
    DoPhoto.Raise();
    co_await RealSeconds(cameraScaler->ScaleTime() - flashLead);
    Splash();
}

Steps UICamaraContent::Flash() {
    soundHandler->CameraShot();
    co_await Engine::LookTween::Fade(splash, 1, flashIn);
    Engine::LookTween::Fade(splash, 0, flashOut);
}

} // namespace ArtClub::FindTheDoll
