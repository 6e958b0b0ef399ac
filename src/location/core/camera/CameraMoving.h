#pragma once

#include "engine/draw/Camera.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// Lets a finger pull the club's picture about. It stands on the main camera. While something else needs the
/// finger or the camera, it is off.
class CameraMoving : public Component {
public:
    static inline Event<> movementStart; ///< a finger came down while pulling is allowed
    static inline Event<> fixEnd;        ///< the picture has come to rest after a pull

    void Play();
    void Stop();
    /// Ends a pull and its glide; the next one may come.
    void StopParial();

protected:
    void OnCreated() override { cam = Get<Engine::Camera>(); }
    void OnShown() override;
    void OnHidden() override;
    void OnLateFrame() override;

private:
    void StartDrag();
    void OnDrag();
    void EndDrag();

    float speed = 2; ///< how fast it glides after the finger
    Ref<Engine::Camera> cam;
    Vec3 targetPosition, cameraPosition;
    Vec2 hitPosition; ///< pixels
    bool isGliding = false, canFollow = true, startMove = false;
    FIELDS(speed)
};

} // namespace Location
