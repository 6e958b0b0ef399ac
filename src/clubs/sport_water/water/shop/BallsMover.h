#pragma once

#include "clubs/sport_water/water/shop/SliderCup.h"

namespace Location::WaterClub {

/// Moves the carousel's capsules by one place. While a step runs, it takes no other.
class BallsMover : public Component {
public:
    Event<> startMove;
    Event<> moveToLeft, moveToRight; ///< that step has ended

    void MoveToLeft();
    void MoveToRight();
    float MoveStep() const { return moveStep; }
    bool CanMove() const { return canMove; }

private:
    void Step(float way, const char* logLine, Event<>& ended);

    Ref<Transform> body;
    float moveStep = 2.4f;  ///< units
    float moveSpeed = 0.5f; ///< s for one step
    FIELDS(body, moveStep, moveSpeed)

    bool canMove = true;
};

/// An arrow: it turns the carousel and lifts the dome.
class BallsMoverButtonActivity : public StationaryActivity {
public:
    bool IsCanUsed() const override { return ballsMover->CanMove(); }
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override;

protected:
    virtual void Turn() = 0;

    Ref<BallsMover> ballsMover;
    Ref<SliderCupController> sliderCupController;
    FIELDS(ballsMover, sliderCupController)
};

class BallsMoverLfButtonActivity : public BallsMoverButtonActivity {
    void Turn() override { ballsMover->MoveToLeft(); }
};

class BallsMoverRtButtonActivity : public BallsMoverButtonActivity {
    void Turn() override { ballsMover->MoveToRight(); }
};

} // namespace Location::WaterClub
