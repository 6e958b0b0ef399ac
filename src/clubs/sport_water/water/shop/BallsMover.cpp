#include "clubs/sport_water/water/shop/BallsMover.h"

#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

COMPONENT(BallsMover, Component, MoveToLeft, MoveToRight)
COMPONENT(BallsMoverButtonActivity, StationaryActivity)
COMPONENT(BallsMoverLfButtonActivity, BallsMoverButtonActivity)
COMPONENT(BallsMoverRtButtonActivity, BallsMoverButtonActivity)

void BallsMover::MoveToLeft() { Step(-moveStep, "TO LEFT!!!", moveToLeft); }
void BallsMover::MoveToRight() { Step(moveStep, "TO RIGHT!!!", moveToRight); }

void BallsMover::Step(float way, const char* logLine, Event<>& ended) {
    if (!std::exchange(canMove, false)) return;
    startMove.Raise();
    Log::Message(logLine);
    Engine::Tween::MoveLocalX(body, body->LocalPosition().x + way, moveSpeed)
        .Ease(Engine::Ease::Linear)
        .Then(this, [this, &ended] {
            ended.Raise();
            canMove = true;
        });
}

void BallsMoverButtonActivity::Action(ActivityTaker*) {
    Turn();
    sliderCupController->Up();
    LocationSounds::PlayActivitySound(ActivityType::SHOP_OUTFIT_BUTTON);
}

} // namespace Location::WaterClub
