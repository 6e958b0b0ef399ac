#pragma once

#include "engine/draw/Camera.h"

namespace Game::WaterSlide {

/// Lets the camera follow the player a little late.
class FollowSmoothCamera : public Component {
public:
    Ref<Engine::Camera> camera;
    Ref<Transform> target;
    float smoothSpeed = 0.125f; ///< the part of the gap that each physics step closes
    Vec3 offset;

    void OnCreated() override;
    void OnPhysicsStep() override;
    FIELDS(camera, target, smoothSpeed, offset)

private:
    Vec2 lastMove;
};

} // namespace Game::WaterSlide
