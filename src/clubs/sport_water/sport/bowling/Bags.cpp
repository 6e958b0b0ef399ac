#include "clubs/sport_water/sport/bowling/Bags.h"

#include "engine/tween/Tween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

using Engine::Tween;

COMPONENT(BowlingBagController, Component)
COMPONENT(BagStaticActivity, SwitchActivity)
COMPONENT(BagActivity, SlidingActivity)

constexpr float offeredAt = 1.13f; // units over where the ball lies
constexpr float liftTime = 0.5f;   // s

// ---- the bag with a ball ----

void BowlingBagController::OnShown() {
    BowlingBallController& ball = *bowlingBall->Get<BowlingBallController>();
    ball.startDrag.Add(&links, [this] { ShowShine(false); });
    ball.backOnStart.Add(&links, [this] { Get<BagStaticActivity>()->BreakAction(nullptr); });
}

void BowlingBagController::ShowBall(bool show) {
    if (bowlingBall->currentTaker != bowlingBall->startTaker) return;
    bowlingBall->object->SetActive(true);
    Tween::KillAll(bowlingBall->transform);
    Tween::MoveLocalY(bowlingBall->transform, show ? offeredAt : 0, liftTime).Then(this, [this, show] {
        BallActivation(show);
    });
}

void BowlingBagController::BallActivation(bool on) {
    bowlingBall->EnableCollider(on);
    bowlingBall->object->SetActive(on);
    ShowShine(on);
}

void BowlingBagController::ShowShine(bool show) { show ? shine->Play() : shine->Stop(); }

void BagStaticActivity::OnAction() {
    Get<BowlingBagController>()->ShowBall(true);
    LocationSounds::PlayActivitySound(ActivityType::BOWLING_BALL_BAG);
}

void BagStaticActivity::OnBreakAction() {
    Get<BowlingBagController>()->ShowBall(false);
    LocationSounds::PlayActionSound(ActionsTypes::START_DRAG_ITEM);
}

} // namespace Location::SportClub
