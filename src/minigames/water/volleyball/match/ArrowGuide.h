#pragma once

#include "metagame/Names.h"
#include "minigames/water/volleyball/ball/Ball.h"
#include "minigames/water/volleyball/ball/BallShadow.h"
#include "minigames/water/volleyball/input/InputSystems.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Shows a child who doesn't know yet what to do which arrow leads to the ball, and lights up the water where
/// that will come down: until she has won a rally by a hit, and again after each one that she loses.
class ArrowGuide : public Component {
public:
    /// A rally begins with each end of the countdown.
    void Initialize(Countdown& countdown, Ref<Ball> ball, Ref<BallShadow> shadow, Ref<Transform> player,
                    Ref<IInputSystem> input);
    void OnLateFrame() override;

private:
    /// Where a ball that she needs help with will come down.
    std::optional<float> Landing() const;
    /// Below 0 to the left, above 0 to the right, at 0 nowhere: there is none, or she stands right.
    float WayToBall() const;

    Ref<IdleHint> hint;
    Ref<Transform> left, right;
    FIELDS(hint, left, right)

    Ref<Ball> ball;
    Ref<BallShadow> shadow;
    Ref<Transform> player;
    Ref<IInputSystem> input;
    bool isNeeded = true;
    bool hasHit = false;    ///< in this rally
    double lastRun = -1000; ///< s of game time at which she was on her way
};

} // namespace Game::WaterClub::Volleyball::Scripts
