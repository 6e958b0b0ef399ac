#pragma once

#include "clubs/sport_water/sport/bowling/BowlingBall.h"
#include "engine/draw/Particles.h"
#include "location/life/things/held/SlidingActivity.h"
#include "location/life/things/switches/Switches.h"

namespace Location::SportClub {

/// A bag that lifts its ball out, and shuts when the ball comes back. It stands beside its BagStaticActivity.
class BowlingBagController : public Component {
public:
    /// Nothing happens to a ball that is elsewhere.
    void ShowBall(bool show);

    FIELDS(bowlingBall, shine)

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void ShowShine(bool show);
    void BallActivation(bool on);

    Ref<BowlingBallActivity> bowlingBall;
    Ref<Engine::Particles> shine; ///< round the ball that is offered
    Connections links;
};

/// Taps open and shut that bag.
class BagStaticActivity : public SwitchActivity {
public:
    void OnAction() override;
    void OnBreakAction() override;
};

/// A bag that a finger slides to and fro. It stays where it is let go.
class BagActivity : public SlidingActivity {};

} // namespace Location::SportClub
