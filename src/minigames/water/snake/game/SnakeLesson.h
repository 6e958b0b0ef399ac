#pragma once

#include "metagame/tutorials/TutorialBase.h"

namespace ZudoZizo::Snake {

/// Before she swims, only what the hand shows does anything.
class SnakeLesson : public Game::Tutorial::TutorialBase {
public:
    /// What is done at each step.
    enum Task { ChooseMode, Steer, Collect };

protected:
    bool IsAllElseClosed() const override { return CurrentStepIndex() < Collect; }
};

} // namespace ZudoZizo::Snake
