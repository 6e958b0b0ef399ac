#pragma once

#include "metagame/Names.h"
#include "minigames/water/volleyball/ball/Ball.h"
#include "minigames/water/volleyball/ball/BallShadow.h"
#include "minigames/water/volleyball/input/InputSystems.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Shows a child who doesn't know the arrows yet which one leads to the ball, and lets the ball's shadow
/// glow: in the first rally, and after each one in which she hasn't run. It stops as soon as she runs there.
class ArrowGuide : public Component {
public:
    /// A rally begins with each end of the countdown.
    void Initialize(Countdown& countdown, Ref<Ball> ball, Ref<BallShadow> shadow, Ref<Transform> player,
                    Ref<IInputSystem> input);
    void OnFrame() override;

private:
    /// Below 0 to the left, above 0 to the right, at 0 nowhere: the ball isn't coming, or she stands right.
    float WayToBall() const;

    Ref<IdleHint> hint;
    Ref<Transform> left, right;
    FIELDS(hint, left, right)

    Ref<Ball> ball;
    Ref<BallShadow> shadow;
    Ref<Transform> player;
    Ref<IInputSystem> input;
    bool isNeeded = false, hasRun = false; ///< in this rally
};

} // namespace Game::WaterClub::Volleyball::Scripts
