#pragma once

#include "minigames/sport/tennis/rackets/Moving.h"
#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

/// It serves at its target. A return goes to the side to which the racket is moving, or else where it faces.
class PlayerRacket : public RacketBase {
public:
    /// `value` is held within the first range.
    static float Remap(float value, float fromMin, float fromMax, float toMin, float toMax);

private:
    void OnHit(TennisBall& ball) override;
    Vec3 ReturnVelocity(float ballY) const;
    void Rest();

    Ref<Engine::Collider3D> collider;
    Ref<Engine::Body3D> body;
    Ref<Moving> moving;
    float minForce = 28, maxForce = 28; ///< units a second forward, for a near and a far target
    float direction = 8; ///< a ball that is met below this height is lifted, above it pressed down
    FIELDS(collider, body, moving, minForce, maxForce, direction)
};

} // namespace Game::Tennis
