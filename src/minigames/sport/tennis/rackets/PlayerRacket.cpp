#include "minigames/sport/tennis/rackets/PlayerRacket.h"

#include "framework/services/DelayedCallHandler.h"

namespace Game::Tennis {

COMPONENT(PlayerRacket, RacketBase)

constexpr float restTime = 1;                    // s after a hit in which it can't touch the ball again
constexpr float nearTarget = 20, farTarget = 40; // units
constexpr float mostSideways = 0.5f;             // of the forward speed

float PlayerRacket::Remap(float value, float fromMin, float fromMax, float toMin, float toMax) {
    return Engine::Mix(toMin, toMax, Engine::InverseLerp(fromMin, fromMax, value));
}

void PlayerRacket::OnHit(TennisBall& ball) {
    ball.SetVelocity(firstHit ? hitManager->FirstHitVelocity(ToTarget().Normalized())
                              : ReturnVelocity(ball.transform->Position().y));
    Rest();
    moving->FirstHit();
}

Vec3 PlayerRacket::ReturnVelocity(float ballY) const {
    const float speed = Remap(ToTarget().Length(), nearTarget, farTarget, minForce, maxForce);
    const Vec3 swing = (body->velocity + transform->Forward()).Normalized();
    return {std::clamp(swing.x, -mostSideways, mostSideways) * speed, direction - ballY, speed};
}

void PlayerRacket::Rest() {
    if (!collider) return;
    collider->SetEnabled(false);
    KOZ::DelayedCallHandler::DelayedCall({this, [this] { collider->SetEnabled(true); }}, restTime);
}

} // namespace Game::Tennis
