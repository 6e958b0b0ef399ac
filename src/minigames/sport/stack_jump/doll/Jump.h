#pragma once

#include "engine/maths/Curve.h"
#include "foundation/patterns/Observable.h"

namespace Game::StackJump {

/// Lifts the doll along a curve, straight up and back to where she stood.
class Jump : public Component {
public:
    float timeScale = 1;
    Scripts::Observable::FloatClamped01ObservableValue normalizedJumpProcess;
    Event<> OnStart, OnComplete;

    void ActivateJump();
    /// She stays where she is. `callback`: `OnComplete` is raised if she was jumping.
    void StopJumping(bool callback);
    bool IsJumping() const { return isJumping; }
    /// In seconds, at the present time scale.
    float Duration() const { return jumpDuration / timeScale; }

private:
    void OnPhysicsStep() override;

    Ref<Transform> doll;
    float jumpHeight = 3.3f; ///< units, where the curve is 1
    float jumpDuration = 2;  ///< s
    Curve jumpCurve{{{0, 0, 0, 0},
                     {0.1f, -0.1f, 0, 0},
                     {0.3f, 0.7f, 3.666f, 3.666f},
                     {0.4f, 1, 0, 0},
                     {0.7f, 0.8f, -1.333f, -1.333f},
                     {1, 0, 0, 0}}};
    FIELDS(doll, jumpHeight, jumpDuration, timeScale, jumpCurve)

    Vec3 jumpStartPosition;
    bool isJumping = false;
};

} // namespace Game::StackJump
