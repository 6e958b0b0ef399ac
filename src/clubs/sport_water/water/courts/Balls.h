#pragma once

#include "clubs/sport_water/HandBallActivity.h"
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

class VolleyBallActivity : public HandBallActivity {};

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
