#pragma once

#include "engine/draw/Camera.h"
#include "physics3d/Body3D.h"

namespace Game::Tennis {

/// The player's racket follows the finger: to the sides, and away from her as the finger goes up.
class Moving : public Component {
public:
    /// From now on it may move, though not far forward.
    void Init() { canMove = firstHit = true; }
    /// She has hit the ball: the whole depth is hers.
    void FirstHit() { firstHit = false; }

protected:
    void OnStarted() override;
    void OnFrame() override;
    void OnPhysicsStep() override;

private:
    Vec3 Goal() const;
    void Tilt();

    float moveSpeed = 20; ///< units a second, for each unit that is left to go
    float maxX = 13;
    float minZ = 15, maxZ = 20;
    float minZForFirstHit = 15, maxZForFirstHit = 17.1f;
    float maxRotationAngle = 45; ///< degrees that it leans outwards at `maxX`
    float offsetByZ = 3;         ///< a finger that points at this height keeps it at its depth
    Ref<Engine::Body3D> body;
    Ref<Engine::Camera> camera;
    bool canMove = false, buttonDown = false, firstHit = false;
    FIELDS(moveSpeed, maxX, minZ, maxZ, minZForFirstHit, maxZForFirstHit, maxRotationAngle, offsetByZ, body)
};

} // namespace Game::Tennis
