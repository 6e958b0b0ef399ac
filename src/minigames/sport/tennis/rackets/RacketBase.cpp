#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

COMPONENT(RacketBase, Component)
COMPONENT(Racket, RacketBase)

void RacketBase::Meet(TennisBall& ball) {
    OnHit(ball);
    target->RandomMoving();
    BallHit.Raise(isPlayer);
    SetFirstHit(false);
}

void Racket::OnHit(TennisBall& ball) {
    const Vec3 way = ToTarget().Normalized();
    ball.SetVelocity(firstHit ? hitManager->FirstHitVelocity(way) : hitManager->HitVelocity(way));
}

} // namespace Game::Tennis
