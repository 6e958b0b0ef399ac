#pragma once

#include "clubs/sport_water/sport/ball_machine/MachineSport.h"
#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/ActivityTaker.h"

namespace Location::SportClub {

/// What is seen in the hopper while the machine holds such a ball.
struct BallsPart {
    BadmintonBallsMode mode = BadmintonBallsMode::NONE;
    Ref<Object> part;
    FIELDS(mode, part)
};

/// The machine that shoots shuttlecocks or baseballs, whichever was dropped into it. That one stays in it:
/// what flies is only a picture.
class BallsMachineController : public Component {
public:
    Event<BadmintonBallsMode> onBallsSet; ///< also `NONE`, when it is empty

    /// The ball that it holds; may be none.
    Ref<Activity> TryToGetActivity() const { return takerComponent->TryToFindActivity(); }
    void SetPart(const Activity& loaded);
    void ResetPart() { SetMode(BadmintonBallsMode::NONE); }

    /// The sign over the hopper.
    void PlayBallsPlaceHint(bool play) { ballsPlaceHint->Trigger(play ? "Play" : "Stop"); }

    /// It shoots: a ball flies to the player.
    void SetThrowAnimation();
    /// She has hit it: it flies back into the hopper.
    void ThrowBall() { ball->Play("In"); }
    /// No ball is in the air any more.
    void StopBall() { ball->Play("Rest"); }
    /// Turns the barrel, which is drawn pointing up.
    void LookAt(Vec2 target);

    FIELDS(skeletonAnimation, takerComponent, parts, ballSpriteRenderer, ball, ballsPlaceHint, tube)

protected:
    void OnCreated() override { ResetPart(); }
    void OnShown() override;
    void OnHidden() override;
    void OnDestroyed() override { BadmintonMachineStateController::mode = BadmintonBallsMode::NONE; }

private:
    void SetMode(BadmintonBallsMode mode);
    void OnStartDrag(Activity& item);
    void OnEndDrag(Activity& item);

    Ref<Engine::SkeletonPlayer> skeletonAnimation; ///< "shot", "idle"
    Ref<ActivityTaker> takerComponent;
    std::vector<BallsPart> parts;
    Ref<Engine::SpriteRenderer> ballSpriteRenderer;
    Ref<Engine::Animator> ball;           ///< "Out", "In", "Rest"
    Ref<Engine::Animator> ballsPlaceHint; ///< "Play" while a finger holds a ball, "Stop"
    Ref<Transform> tube;
    Ref<Engine::Sprite> defaultTargetBallSprite; ///< of the last ball that it got
};

/// Its hopper.
class BallsMachineTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
    void BreakAction(Activity* target) override;

    FIELDS(controller)

private:
    Ref<BallsMachineController> controller;
};

} // namespace Location::SportClub
