#include "minigames/drawing_art/find_the_doll/camera/CameraScaler.h"

#include "engine/tween/LookTween.h"
#include "framework/audio/AudioController.h"
#include "framework/screen/SmartAspectRatio.h"

namespace ArtClub::FindTheDoll {

using Engine::LookTween;
using Engine::Tween;
using KOZ::SmartAspectRatio;

COMPONENT(CameraScaler, Component)

void CameraScaler::OnStarted() { startSize = SmartAspectRatio::PlainSize(*camera); }

void CameraScaler::ScaleTo(Vec3 point) {
    cameraMoving->Stop();
    startPlace = cameraMoving->InRange(transform->Position()); // it may still be at the last photo
    Tween::Move(transform, point, scaleTime);
    LookTween::Zoom(camera, scaleSize, scaleTime)
        .Ease(Engine::Ease::Linear)
        .Then(this, &CameraScaler::ScaleBack);
}

void CameraScaler::ScaleBack() {
    KOZ::AudioController::PlaySound("photo_click");
    SmartAspectRatio::Zoom(camera, startSize, scaleTime);
    Tween::Move(transform, startPlace, scaleTime);
    Complete.Raise();
    cameraMoving->Play();
}

} // namespace ArtClub::FindTheDoll
