#include "minigames/sport/soccer/field/CornerSolver.h"

#include "engine/physics/Collider.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(CornerSolver, Component)

constexpr float patience = 1;            // s
constexpr float depth = 0.8f;            // units before the cushion's middle
constexpr float holdingDistance = 0.9f;  // units from the ball to her; at more she can kick it over herself
constexpr float slowestKick = 4;         // units/s upwards; a bounce there is slower
constexpr Vec2 up{0, 360}, over{110, 0}; // as kicks
constexpr float riseTime = 0.3f, overTime = 0.5f; // s until it is above her head, and past her

void CornerSolver::Initialize(Ref<Ball> newBall, Ref<Component> newPlayer) {
    ball = newBall;
    player = newPlayer;
}

bool CornerSolver::IsBallHeld() const {
    const float at = ball->Position().x, toHer = player->transform->Position().x - at;
    return ball->object->IsActive() && at - transform->Position().x < depth && toHer > 0 &&
           toHer < holdingDistance;
}

void CornerSolver::OnPhysicsStep() {
    heldFor = !hopping && IsBallHeld() ? heldFor + Time::Delta() : 0;
    const bool isKicked = heldFor > 0 && ball->Get<Engine::Body>()->Velocity().y > slowestKick;
    if (isKicked || heldFor > patience) Start(hopping, HopOut());
}

Steps CornerSolver::HopOut() {
    const auto leather = ball->Get<Engine::Collider>(), body = player->Get<Engine::Collider>();
    leather->Ignore(*body); // she goes on pushing
    ball->RespawnAt(ball->Position());
    ball->Kick(up);
    co_await Seconds(riseTime);
    if (ball->object->IsActive()) ball->Kick(over);
    co_await Seconds(overTime);
    leather->Ignore(*body, false);
}

} // namespace Game::SportClub::Soccer::Scripts
