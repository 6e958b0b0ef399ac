#include "clubs/sport_water/sport/bowling/Bags.h"

#include "engine/tween/Tween.h"
#include "location/life/sounds/LocationSounds.h"

namespace Location::SportClub {

using Engine::Tween;

COMPONENT(BowlingBagController, Component)
COMPONENT(BagStaticActivity, SwitchActivity)
COMPONENT(BagActivity, MovableActivity)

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

// ---- the bag that slides ----

void BagActivity::OnDragStart() {
    if (TouchChecker::touchedObject != object) return;
    isThisObject = true;
    PostEventStartDrag();
    PlayStartDragSound();
}

void BagActivity::ClampPosition() {
    transform->SetPosition({TouchChecker::Pointer().x, transform->Position().y, 0});
    const Vec3 at = transform->LocalPosition();
    transform->SetLocalPosition({std::clamp(at.x, minX, maxX), at.y, 0});
}

void BagActivity::OnDragEnd() {
    if (!std::exchange(isThisObject, false)) return;
    PostEventEndDrag();
    PlayEndDragSound();
}

void BagActivity::Action(ActivityTaker* place) {
    MovableActivity::Action(place);
    ShowImages(*object, false);
    isStandedOnTaker = true;
}

void BagActivity::BreakAction(ActivityTaker* place) {
    MovableActivity::BreakAction(place);
    ShowImages(*object, true);
    isStandedOnTaker = false;
}

} // namespace Location::SportClub
