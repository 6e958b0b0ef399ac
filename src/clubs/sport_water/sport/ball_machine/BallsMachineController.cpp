#include "clubs/sport_water/sport/ball_machine/BallsMachineController.h"

#include "foundation/world/Directions.h"
#include "location/core/MovableActivity.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

COMPONENT(BallsMachineController, Component)
COMPONENT(BallsMachineTaker, ActivityTaker)

constexpr int shotSound = 0, loadSound = 1; // in the row of BALLS_MACHINE

// ---- the hint ----

void BallsMachineController::OnShown() {
    MovableActivity::startDrag.Add(this, &BallsMachineController::OnStartDrag);
    MovableActivity::endDrag.Add(this, &BallsMachineController::OnEndDrag);
}

void BallsMachineController::OnHidden() {
    MovableActivity::startDrag.Remove(this, &BallsMachineController::OnStartDrag);
    MovableActivity::endDrag.Remove(this, &BallsMachineController::OnEndDrag);
}

void BallsMachineController::OnStartDrag(Activity& item) {
    if (MachineSport::IsBall(item.activityType)) PlayBallsPlaceHint(true);
}

void BallsMachineController::OnEndDrag(Activity& item) {
    if (MachineSport::IsBall(item.activityType)) PlayBallsPlaceHint(false);
}

// ---- loading ----

void BallsMachineController::SetPart(const Activity& loaded) {
    if (const auto picture = loaded.Get<Engine::SpriteRenderer>(); picture && picture->sprite)
        defaultTargetBallSprite = picture->sprite;
    SetMode(BadmintonBallsMode(loaded.id));
}

void BallsMachineController::SetMode(BadmintonBallsMode mode) {
    BadmintonMachineStateController::mode = mode;
    for (const BallsPart& one : parts) one.part->SetActive(one.mode == mode);
    onBallsSet.Raise(mode);
}

void BallsMachineTaker::Action(Activity& target) {
    if (!MachineSport::IsBall(target.activityType)) return;
    LocationSounds::PlayTakerSound(TakerType::BALLS_MACHINE, loadSound);
    controller->SetPart(target);
}

void BallsMachineTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    if (target && MachineSport::IsBall(target->activityType)) controller->ResetPart();
}

// ---- shooting ----

void BallsMachineController::SetThrowAnimation() {
    LocationSounds::PlayAt(*this, TakerType::BALLS_MACHINE, shotSound);
    skeletonAnimation->Play("shot", false);
    skeletonAnimation->GetAnimations().Add(0, "idle", true);
    ballSpriteRenderer->SetSprite(defaultTargetBallSprite);
    ball->Play("Out");
}

void BallsMachineController::LookAt(Vec2 target) { Utils2D::LookAt2D(*tube, target); }

} // namespace Location::SportClub
