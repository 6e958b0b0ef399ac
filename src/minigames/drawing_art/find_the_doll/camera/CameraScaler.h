#pragma once

#include "engine/draw/Camera.h"
#include "minigames/drawing_art/find_the_doll/camera/CameraMoving.h"

namespace ArtClub::FindTheDoll {

/// Zooms onto a point for a photo, and back.
class CameraScaler : public Component {
public:
    Event<> Complete; ///< it is closest, and turns back

    /// No drag is followed on the way in.
    void ScaleTo(Vec3 point);
    float ScaleTime() const { return scaleTime; }

protected:
    void OnStarted() override;

private:
    void ScaleBack();

    Ref<CameraMoving> cameraMoving;
    Ref<Engine::Camera> camera;
    float scaleTime = 0.5f; ///< s each way
    float scaleSize = 3.5f; ///< half the height that the photo shows
    float startSize = 0;    ///< as `SmartAspectRatio::PlainSize`
    Vec3 startPlace;        ///< to which it returns
    FIELDS(cameraMoving, camera, scaleTime, scaleSize, Complete)
};

} // namespace ArtClub::FindTheDoll
