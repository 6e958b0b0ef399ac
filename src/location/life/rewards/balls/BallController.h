#pragma once

#include "engine/draw/Particles.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/StationaryActivity.h"

namespace Location {

/// A ball that hops, shakes and bursts open, once. Whoever hears `onBallTap` answers with `OnSuccessTap` or
/// `OnFailTap`; until then it takes no other tap.
class BallController : public Component {
public:
    Event<> onBallTap;
    Event<> ballOpened;

    void OnTapAction();
    void OnFailTap() { tapOn = false; }
    void OnSuccessTap();

    void StartJumpAnimation() { skeletonAnimation->Play("idle_moove", true); }
    void StartOpenAnimation() { skeletonAnimation->Play("animation", false); }

private:
    Steps Open();

    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Ref<Engine::Collider> coll;
    Ref<Engine::Particles> idleShine, openShine, inShine; ///< at rest, at the burst, during the roulette
    FIELDS(skeletonAnimation, coll, idleShine, openShine, inShine, onBallTap, ballOpened)

    bool opened = false, tapOn = false;
};

class CharacterBallActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override { ballController->OnTapAction(); }

private:
    Ref<BallController> ballController;
    FIELDS(ballController)
};

} // namespace Location
