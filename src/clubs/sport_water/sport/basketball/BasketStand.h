#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/ActivityTaker.h"

namespace Location::SportClub {

/// The basket. A ball that is dropped into it falls through, and is pushed back to the court after a while.
class BasketStandController : public Component {
public:
    void AnimationPlay() { skeletonAnimation->Play("score", false); }
    void AnimationStop() { skeletonAnimation->Play("idle", false); }
    /// Nothing while another one falls.
    void OnAction(Activity& ball);

    FIELDS(skeletonAnimation, fallingTime)

private:
    Steps Timer(Ref<Activity> ball);

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    float fallingTime = 3; ///< s
    Running fallingTimer;
};

/// Stands on one object with its BasketStandController.
class BasketStandTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    /// Also tells the ball.
    void BreakAction(Activity* target) override;
};

} // namespace Location::SportClub
