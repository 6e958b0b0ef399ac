#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/MeshRenderer.h"

/// Lets a finger, wherever it comes down, push its object over a floor in space: sideways along x, upwards
/// along z. The object leans the more the farther it is from the middle.
class PlayerMoving : public Component {
public:
    /// Of its last move, with length 1; 0 while it is held still.
    Vec3 Direction() const { return direction; }

    void OnFrame() override;
    void OnLateFrame() override { lastPosition = transform->Position(); }

    FIELDS(xBounds, zBounds, rotation, material, touchAlfa, smoothing)

protected:
    void OnCreated() override { camera = Engine::Camera::Main(); }

private:
    void Grab();
    void Follow();
    void LetGo();
    Vec3 FingerInWorld() const;
    void SetOpacity(float alpha);

    Vec2 xBounds, zBounds;              ///< from and to
    float rotation = 0;                 ///< degrees for each unit of x
    Ref<Engine::MeshRenderer> material; ///< is white, and `touchAlfa` opaque while it is pushed; may be none
    float touchAlfa = 1;
    float smoothing = 0; ///< 0: it is at the finger; 1: it comes a twentieth of the way in each frame
    Ref<Engine::Camera> camera;
    Vec3 expectedPosition, lastPosition, direction;
    Vec3 offset;     ///< from the finger
    float depth = 0; ///< before the camera, when it was grabbed
    bool isHeld = false;
};
