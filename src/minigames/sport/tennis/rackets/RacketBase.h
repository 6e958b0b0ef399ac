#pragma once

#include "minigames/sport/tennis/ball/TennisBall.h"
#include "minigames/sport/tennis/rackets/HitManager.h"

namespace Game::Tennis {

/// Sends the ball that touches it on a new way, whatever physics would have made of it.
class RacketBase : public Component {
public:
    static inline Event<bool> BallHit; ///< true: by the player

    /// The ball calls this when the two collide.
    void Meet(TennisBall& ball);
    /// Its next hit is a serve.
    void SetFirstHit(bool to) { firstHit = to; }
    bool IsPlayer() const { return isPlayer; }

    FIELDS(isPlayer, target, hitManager)

protected:
    virtual void OnHit(TennisBall& ball) = 0;
    Vec3 ToTarget() const { return target->transform->Position() - transform->Position(); }

    Ref<TargetMoving> target;
    Ref<HitManager> hitManager;
    bool firstHit = false;

private:
    bool isPlayer = false;
};

/// The opponent's: it aims straight at its target.
class Racket : public RacketBase {
    void OnHit(TennisBall& ball) override;
};

} // namespace Game::Tennis
