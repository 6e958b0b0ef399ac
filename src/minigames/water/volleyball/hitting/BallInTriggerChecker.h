#pragma once

#include "minigames/water/volleyball/ball/Ball.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// A zone about a doll that knows whether the ball is in it.
class BallInTriggerChecker : public Component {
public:
    Event<float> BallEntered; ///< with its speed, once for each visit

    bool BallInTrigger() const { return bool(ball); }
    Ref<Ball> GetBall() const { return ball; }

    void OnContactEnter(const Engine::Contact& contact) override;
    void OnContactExit(const Engine::Contact& contact) override;
    void OnFrame() override;

private:
    void Report();

    bool checkWithNegativeVelocity = false; ///< a ball that comes in rising is told of a frame later
    Ref<Ball> ball;
    bool isCalled = false;
    FIELDS(checkWithNegativeVelocity)
};

} // namespace Game::WaterClub::Volleyball::Scripts
