#include "minigames/sport/soccer/field/CornerSolver.h"

#include "engine/physics/Collider.h"
#include "minigames/sport/soccer/dolls/SoccerPlayer.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(CornerSolver, Component)

constexpr float patience = 1;           // s
constexpr float depth = 0.8f;           // units before the cushion's middle
constexpr float holdingDistance = 0.9f; // units from the ball to her; at more she can kick it over herself
constexpr float slowestKick = 4;        // units/s upwards; a bounce there is slower
constexpr float blockPatience = 1.5f;   // s
constexpr float blockDistance = 2.5f;   // units from the ball to the opponent behind it
constexpr float slowestShot = 4;        // units/s towards her
constexpr Vec2 up{0, 360}, overPlayer{110, 0};    // as kicks
constexpr Vec2 overOpponent{300, 0};              // as a kick, too; she runs back from a high ball
constexpr float riseTime = 0.3f, overTime = 0.5f; // s until it is above her head, and past her

void CornerSolver::Initialize(Ref<Ball> newBall, Ref<Component> newPlayer, Ref<Component> newOpponent,
                              std::shared_ptr<IDifficultyProvider> difficulty) {
    ball = newBall;
    player = newPlayer;
    opponent = newOpponent;
    difficultyProvider = std::move(difficulty);
}

bool CornerSolver::IsBallHeld() const {
    const float at = ball->Position().x, toHer = player->transform->Position().x - at;
    return ball->object->IsActive() && at - transform->Position().x < depth && toHer > 0 &&
           toHer < holdingDistance;
}

bool CornerSolver::IsWayBlocked() const {
    const float toHer = opponent->transform->Position().x - ball->Position().x;
    return ball->object->IsActive() && toHer > 0 && toHer < blockDistance &&
           difficultyProvider->Difficulty() <= highestEase;
}

void CornerSolver::OnPhysicsStep() {
    heldFor = !hopping && IsBallHeld() ? heldFor + Time::Delta() : 0;
    blockedFor = !hopping && IsWayBlocked() ? blockedFor + Time::Delta() : 0;
    const Vec2 velocity = ball->Get<Engine::Body>()->Velocity();
    if ((heldFor > 0 && velocity.y > slowestKick) || heldFor > patience)
        Start(hopping, HopOver(player, overPlayer));
    else if (blockedFor > blockPatience && velocity.x > slowestShot &&
             player->Get<SoccerPlayer>()->IsKicking())
        Start(hopping, HopOver(opponent, overOpponent));
}

Steps CornerSolver::HopOver(Ref<Component> doll, Vec2 over) {
    ball->KickOver(doll->Get<Engine::Collider>(), up); // she may go on pushing
    co_await Seconds(riseTime);
    if (ball->object->IsActive()) ball->Kick(over);
    co_await Seconds(overTime);
}

} // namespace Game::SportClub::Soccer::Scripts
