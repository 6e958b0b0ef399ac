#include "minigames/sport/tennis/rackets/BotMoving.h"

#include "engine/tween/Tween.h"

namespace Game::Tennis {

using Engine::Tween;

COMPONENT(BotMoving, Component)

constexpr int slowest = 5, fastest = 17;            // units a second
constexpr float lean = -4;                          // degrees for each unit from the middle
constexpr float backswing = 3.5f;                   // units behind the ball
constexpr float stepTime = 0.2f, strikeTime = 0.1f; // s

void BotMoving::OnLateFrame() {
    if (inMove) MoveToHit();
}

void BotMoving::MoveToHit() {
    targetPosition.x = std::clamp(ball->Position().x, minX, maxX);
    const auto speed = float(Random::IntIncluding(slowest, fastest));
    transform->SetPosition(MoveTowards(transform->Position(), targetPosition, speed * Time::Delta()));
    transform->SetAngles({0, 0, targetPosition.x * lean});
}

Steps BotMoving::Strike() {
    inMove = false;
    const Vec3 at = ball->Position();
    co_await Tween::Move(transform, {at.x, targetPosition.y, at.z + backswing}, stepTime);
    co_await Tween::Move(transform, at, strikeTime);
    // Physics must find it there: in a long frame it would be back before, and the ball would hover for ever.
    co_await Engine::PhysicsStep();
    inMove = true;
}

Steps BotMoving::Recenter() {
    inMove = false;
    co_await Tween::MoveX(transform, 0, stepTime).Ease(Engine::Ease::Linear);
    inMove = true;
}

} // namespace Game::Tennis
