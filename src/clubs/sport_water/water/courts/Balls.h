#pragma once

#include "clubs/sport_water/water/floats/AFloatActivity.h"

namespace Location::WaterClub {

/// A ball whose picture a court can take for its game.
class ICourtBall {
public:
    virtual ~ICourtBall() = default;
    virtual Ref<Engine::Sprite> GetSprite() const = 0;
};

class VolleyBallController : public Component, public ICourtBall {
public:
    Ref<Engine::Sprite> GetSprite() const override { return spriteRenderer->sprite; }

    FIELDS(spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

/// It flies home to its rack from wherever no doll takes it.
class VolleyBallActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

protected:
    void PlayStartDragSound() override;
};

class WaterBallController : public AFloatController, public ICourtBall {
public:
    Ref<Engine::Sprite> GetSprite() const override { return spriteRenderer->sprite; }
    /// It spins away from a doll.
    void OnPersonageAction() { SetAnimation("Swim"); }

    FIELDS(spriteRenderer)

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

class BallStartTakerInitializator : public AStartTakerInializator {
public:
    void SetTaker() { SetOnTaker(); }
};

/// A beach ball. A doll holds it in her hand.
class WaterBallActivity : public AFloatActivity {
public:
    WaterBallActivity() : AFloatActivity({.left = 4.5f, .middle = 4.3f, .right = 3.7f}) {}

    void OnDragStart() override;

protected:
    void OnGiven() override;
};

} // namespace Location::WaterClub
