#pragma once

#include "engine/Engine.h"

namespace Game::Tennis {

/// The opponent's racket keeps level with the ball, as far as its reach and its unsteady pace allow.
class BotMoving : public Component {
public:
    /// Serves: steps behind the ball and strikes it.
    void FirstHit() { Start(moving, Strike()); }
    /// Goes to the middle, and follows the ball again from there.
    void StopMoving() { Start(moving, Recenter()); }

protected:
    void OnStarted() override { targetPosition = transform->Position(); }
    void OnLateFrame() override;

private:
    void MoveToHit();
    Steps Strike();
    Steps Recenter();

    Ref<Transform> ball;
    float minX = 0, maxX = 0;
    Vec3 targetPosition;
    bool inMove = true; ///< it follows the ball
    Running moving;
    FIELDS(ball, minX, maxX)
};

} // namespace Game::Tennis
