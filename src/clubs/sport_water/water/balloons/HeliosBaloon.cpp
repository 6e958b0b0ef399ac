#include "clubs/sport_water/water/balloons/HeliosBaloon.h"

#include "engine/tween/Tween.h"

namespace Location::WaterClub {

using Engine::Tween;

COMPONENT(HeliosBaloonController, Component)
COMPONENT(HeliosBaloonActivity, MovableActivity)
COMPONENT(GasBalloonTaker, ActivityTaker)

constexpr float turnTime = 0.1f, fillTime = 4; // s
constexpr float fullScale = 2;
constexpr float lift = -2;          // its gravity scale when it is full
constexpr float boundsDelay = 0.2f; // s; it gets the club's bounds first

// ---- filling ----

void HeliosBaloonController::OnStartDrag() {
    baloonRb->SetKinematic(true);
    baloonRb->Halt();
}

void HeliosBaloonController::Inflante(ActivityTaker& tank) {
    taker = &tank;
    baloonRb->SetKinematic(true);
    activityComponent->EnableCollider(false);
    spriteRenderer->sprite = fullSprite;
    Tween::Turn(baloonObject, {0, 0, 180}, turnTime);
    hissing.PlayAlways(ActionsTypes::INFLANT, nullptr);
    Tween::Scale(baloonObject, fullScale, fillTime).Ease(Engine::Ease::Linear).Then(this, [this] {
        hissing.Stop();
        LetGo();
    });
}

void HeliosBaloonController::LetGo() {
    if (taker) {
        activityComponent->BreakAction(taker.Get());
        taker->BreakAction(activityComponent.Get());
        filled.Raise(*taker);
    }
    baloonRb->SetKinematic(false);
    baloonRb->SetGravityScale(lift);
    activityRopeComponent->EnableCollider(true);
}

void GasBalloonTaker::Action(Activity& target) {
    ActivityTaker::Action(target);
    if (const auto balloon = target.Get<HeliosBaloonController>()) balloon->Inflante(*this);
}

// ---- the drag ----

void HeliosBaloonActivity::OnStarted() {
    MovableActivity::OnStarted();
    Start(TakeOwnBounds());
}

Steps HeliosBaloonActivity::TakeOwnBounds() {
    co_await Seconds(boundsDelay);
    SetDragArea({.xMIN = overrideMINx, .xMAX = overrideMAXx, .yMIN = overrideMINy, .yMAX = overrideMAXy});
}

void HeliosBaloonActivity::OnDragStart() {
    controller->OnStartDrag();
    MovableActivity::OnDragStart();
}

void HeliosBaloonActivity::OnDragEnd() {
    if (!isThisObject) return;
    controller->OnEndDrag();
    MovableActivity::OnDragEnd();
}

static bool IsTank(const ActivityTaker* place) { return place && place->takerType == TakerType::GAS_BALLOON; }

void HeliosBaloonActivity::BreakAction(ActivityTaker* place) {
    if (!IsTank(place)) return;
    currentTaker = nullptr;
    object->SetParent(startParent.Get());
    BackHitPriority();
    BackLayer();
}

} // namespace Location::WaterClub
