#include "minigames/dance_music/music_video/flow/CamerasManager.h"

#include "framework/screen/SmartAspectRatio.h"

namespace RurerEdar::MusicVideo {

COMPONENT(CamerasManager, Component, CameraIfPanelOn, CameraIfPanelOff, ReturnInDefaultPosition)

constexpr float wideScreenSize = 6.5f; // of the camera at 16:9

void CamerasManager::OnStarted() { defaultSize = KOZ::SmartAspectRatio::PlainSize(*camera); }

void CamerasManager::CameraIfPanelOn() {
    ChangeCameraPosition(offsetInSelect, sizeInSelect * defaultSize / wideScreenSize, moveTime);
}

void CamerasManager::ChangeCameraPosition(Vec3 position, float size, float seconds) {
    StopGliding();
    KOZ::SmartAspectRatio::Zoom(camera, size, seconds);
    Engine::Tween::Move(camera->transform, position, seconds);
}

void CamerasManager::ReturnInDefaultPosition() {
    StopGliding();
    KOZ::SmartAspectRatio::SetPlainSize(*camera, defaultSize);
    camera->transform->SetPosition(defaultPosition);
}

void CamerasManager::StopGliding() {
    Engine::Tween::KillAll(camera);
    Engine::Tween::KillAll(Ref(camera->transform));
}

} // namespace RurerEdar::MusicVideo
