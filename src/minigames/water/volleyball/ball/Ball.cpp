/*
 * Runs the ball from serve to landing. Ball moves the body and hands the looks to its helpers:
 * BallView spins the picture, BallOrderSwitcher sets the drawing order. A contact with Ground ends
 * the flight, and BallScoredLogic then reads the point's owner from where the ball is.
 */
#include "minigames/water/volleyball/ball/Ball.h"

#include "engine/physics/Contact.h"
#include "foundation/world/Rigidbody2DExtensions.h"
#include "framework/audio/AudioController.h"

namespace Game::WaterClub::Volleyball::Scripts {

using namespace KOZ;

COMPONENT(Ground, Component)
COMPONENT(BallScoredLogic, Component)
COMPONENT(BallOrderSwitcher, Component)
COMPONENT(BallView, Component)
COMPONENT(Ball, Component)

constexpr int slowestSpin = 200, fastestSpin = 699; // degrees/s

VolleyballEntities BallScoredLogic::GetGoalCreatorEntity() const {
    // The half it lands on loses: with the net at 0, a ball at -2 gives the point to Enemy, one at
    // 2 or exactly at 0 to Player.
    const float net = center ? center->Position().x : 0;
    return transform->Position().x < net ? VolleyballEntities::Enemy : VolleyballEntities::Player;
}

void BallOrderSwitcher::OnCreated() {
    sortingGroup = Get<Engine::SortingGroup>();
    // The order set up on the sorting group is the one for flight, so it is read before anything
    // changes it.
    defaultOrderInLayer = sortingGroup->Order();
}

void BallView::PlayAnimation() {
    // The old loop goes first, or two would turn the root at once.
    DisableAnimations();
    const float direction = Random::Int(0, 2) == 0 ? -1 : 1;
    const float speed = float(Random::IntIncluding(slowestSpin, fastestSpin));
    // One turn takes 360 / speed seconds: 1.8 at 200 degrees/s, about 0.5 at 699. Linear easing
    // keeps the loop free of a jolt at its seam.
    rotationTween =
        Engine::Tween::Spin(root, {0, 0, direction * 360}, 360 / speed).Ease(Engine::Ease::Linear).Loop();
}

void Ball::Spawn(Vec2 position) {
    rigidbody2D->SetEnabled(true);
    ClearVelocity();
    rigidbody2D->SetPosition(position);
    ballOrderSwitcher->SetDefaultOrder();
}

void Ball::PushTo(Vec2 target, float angle) {
    AudioController::PlaySound("SFX_ball_hit_5", StreamGroup::FX);
    hitParticle->Play();
    // Whatever speed the ball came with is dropped, so that the arc depends on target and angle
    // alone.
    ClearVelocity();
    ::Game::Scripts::Extensions::Rigidbody2DExtensions::JumpTo(*rigidbody2D, target, angle);
    ballView->PlayAnimation();
    goal = target.x;
}

void Ball::OnContactEnter(const Engine::Contact& contact) {
    if (!contact.object.Get<Ground>()) return;
    AudioController::PlaySound("SFX_ball_landing_1", StreamGroup::FX);
    ballView->DisableAnimations();
    ballOrderSwitcher->SetInWaterOrder();
    // Cleared before the event, so a listener that asks for Goal() already finds none.
    goal.reset();
    OnGround.Raise(ballScoredLogic->GetGoalCreatorEntity());
}

} // namespace Game::WaterClub::Volleyball::Scripts
