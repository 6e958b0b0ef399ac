#include "location/life/rewards/balls/BallController.h"

#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(BallController, Component)
COMPONENT(CharacterBallActivity, StationaryActivity)

static void Sound(const std::string& name) { LocationSounds::PlaySound(name, false, false, 1); }

void BallController::OnTapAction() {
    if (!std::exchange(tapOn, true)) onBallTap.Raise();
}

void BallController::OnSuccessTap() {
    if (std::exchange(opened, true)) return;
    coll->SetEnabled(false);
    Start(Open());
}

/// The skeleton's moves are made for these times.
Steps BallController::Open() {
    StartJumpAnimation();
    idleShine->Stop();
    Sound("SFX_VUB_fizzet_shake");
    co_await Seconds(0.7f);
    StartOpenAnimation();
    co_await Seconds(0.2f);
    Sound("SFX_VUB_fizzet_bounce");
    co_await Seconds(1.8f);
    Sound("SFX_VUB_fizzet_opening");
    co_await Seconds(2);
    openShine->Play();
    ballOpened.Raise();
    co_await Seconds(1);
    inShine->Play();
    co_await Seconds(1);
    inShine->Stop();
}

} // namespace Location
