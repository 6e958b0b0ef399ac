#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/maths/Curve.h"
#include "engine/tween/ScaleShake.h"
#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

/// Makes a hit seen: the racket's picture draws back as the ball comes and swings through it, and the ball is
/// squashed and sparks. While the picture leans it is thin, and lets through what it would hide.
class Swing : public Component {
protected:
    void OnCreated() override;
    void OnShown() override { RacketBase::BallHit.Add(this, &Swing::OnHit); }
    void OnHidden() override { RacketBase::BallHit.Remove(this, &Swing::OnHit); }
    void OnLateFrame() override;

private:
    void OnHit(bool byPlayer);
    /// s from the hit; below 0 until the ball that comes will be here.
    float Moment() const;

    Ref<Engine::SpriteRenderer> picture;
    Ref<Engine::Body3D> ball;
    Ref<Transform> leather; ///< what is seen of the ball
    Ref<Engine::Particles> sparks;
    Engine::Curve lean;     ///< degrees away from the one who holds it, by the moment
    float seeThrough = 0;   ///< the share of its colour that it loses at 90 degrees
    float reach = 5;        ///< units to either side; for a ball that passes beyond it does not draw back
    double lastHit = -1000; ///< s of game time
    Vec3 rest;              ///< the picture's angles
    Engine::ScaleShake squash{{0.5f, -0.45f, 0.5f}, 0.45f, 5};
    FIELDS(picture, ball, leather, sparks, lean, seeThrough, reach)
};

} // namespace Game::Tennis
