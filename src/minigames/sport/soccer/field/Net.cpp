#include "minigames/sport/soccer/field/Net.h"

#include "engine/tween/Tween.h"

namespace Game::SportClub::Soccer::Scripts {

using Engine::Ease, Engine::Tween;

COMPONENT(Net, Component)

constexpr Vec3 bulge{0.4f, 0.08f, 0};                              // as parts of its depth and height
constexpr float bulgeTime = 0.7f;                                  // s until it hangs still again
constexpr float flyTime = 0.12f, fallTime = 0.4f, rollTime = 0.5f; // s into the net, down its back, and out

void Net::Catch(Object& ball) {
    ballInPlay = &ball;
    caught->transform->SetPosition(ball.transform->Position());
    caught->SetActive(true);
    Start(Drop());
    for (const auto& side : sides) Tween::Wobble(side, bulge, bulgeTime, 2);
}

Steps Net::Drop() {
    const Ref<Transform> ball = caught->transform;
    co_await Tween::MoveLocal(ball, {deepest.x, ball->LocalPosition().y, 0}, flyTime);
    co_await Tween::MoveLocal(ball, {deepest.x, lying.y, 0}, fallTime).Ease(Ease::InQuad);
    co_await Tween::MoveLocal(ball, lying, rollTime);
}

void Net::OnFrame() {
    if (ballInPlay && ballInPlay->IsActive()) caught->SetActive(false);
}

} // namespace Game::SportClub::Soccer::Scripts
