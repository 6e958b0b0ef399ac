#pragma once

#include "engine/draw/Camera.h"

namespace RurerEdar::MusicVideo {

/// Frames the stage: whole, or above the open catalogue.
class CamerasManager : public Component {
public:
    void CameraIfPanelOn();
    void CameraIfPanelOff() { ChangeCameraPosition(defaultPosition, defaultSize, moveTime); }
    /// `size` is half the height that is seen on a screen of 16:9; it grows as the camera does on narrower
    /// ones.
    void ChangeCameraPosition(Vec3 position, float size, float seconds);
    /// At once.
    void ReturnInDefaultPosition();

    /// After the camera has fitted itself to the screen.
    void OnStarted() override;

private:
    void StopGliding();

    Ref<Engine::Camera> camera; ///< of the stage and the panels
    float sizeInSelect = 6.7f;  ///< as in `ChangeCameraPosition`
    Vec3 offsetInSelect{0, -1.8f, -10};
    Vec3 defaultPosition{0, 0, -10};
    float moveTime = 0; ///< s
    FIELDS(camera, sizeInSelect, offsetInSelect, defaultPosition, moveTime)

    float defaultSize = 6.4f;
};

} // namespace RurerEdar::MusicVideo
