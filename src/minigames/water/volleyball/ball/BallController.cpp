/*
 * Decides where each hit goes. A doll's strike comes in through the ball's OnCallPush, and the
 * controller answers with a target and an angle for the ball. After a player's hit it also sends
 * the opponent running, to the true target or to a wrong one, by the chance that
 * EnemyChanceController holds for this stage of the rally.
 */
#include "minigames/water/volleyball/ball/BallController.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/sounds/VoicePlayer.h"

namespace Game::WaterClub::Volleyball::Scripts {

using ::Game::Scripts::Services::VoicePlayer;

COMPONENT(EnemyChanceController, Component)
COMPONENT(BallController, Component)

void BallController::Initialize(Ref<Ball> newBall, Targets forPlayer, Targets forEnemy,
                                Ref<EnemyMovementController> enemy) {
    ball = newBall;
    playerTargets = std::move(forPlayer);
    enemyTargets = std::move(forEnemy);
    enemyMovementController = enemy;
    ball->OnCallPush.Add(this, &BallController::OnCallPush);
    // A landing ends the rally, so the next one starts again from the first chance.
    ball->OnGround.Add(this, [this](VolleyballEntities) { enemyChanceController->ClearProbability(); });
}

void BallController::SpawnBall() {
    ball->Spawn(enemyMovementController->transform->Position() + ballSpawnToEnemyDiff);
}

void BallController::OnCallPush(VolleyballEntities side) {
    if (side == VolleyballEntities::Enemy) return EnemyHit();
    VoicePlayer::PlayVoiceIfSoundsNotPlaying(EnumerableExtensions::GetRandomElement(pushBallSounds));
    PlayerHit();
}

void BallController::EnemyHit() { PushTo(*GetRandomTargetWithCondition(enemyTargets)); }

void BallController::PlayerHit() {
    const Ref<Transform> right = GetRandomTargetWithCondition(playerTargets);
    Targets decoys = playerTargets;
    // Only the copy loses the true target. With a single player target, nothing would be left here
    // to mislead the opponent with.
    std::erase(decoys, right);
    PushTo(*right);

    // At a chance of 0.75 she runs to the right spot about three times in four, otherwise to a
    // decoy, which may also lie near the ball.
    const bool seesIt = Random::Float(0, 1) < enemyChanceController->Probability();
    enemyMovementController->SetTargetPoint(seesIt ? right : EnumerableExtensions::GetRandomElement(decoys));
    // Stepped after the draw, so the first hit of a rally uses the first chance.
    enemyChanceController->NextStep();
}

// The list comes by value, so the erasing below leaves the stored targets whole. With the ball at
// x = 1 and a distance of 3.5, a target at 4 is dropped and one at 4.5 stays.
Ref<Transform> BallController::GetRandomTargetWithCondition(Targets targets) const {
    const float ballX = ball->transform->Position().x;
    std::erase_if(targets, [&](const auto& target) {
        return std::abs(target->Position().x - ballX) < distanceCondition;
    });
    return EnumerableExtensions::GetRandomElement(targets);
}

void BallController::PushTo(const Transform& target) {
    ball->PushTo(target.Position(), EnumerableExtensions::GetRandomElement(ballAngles));
}

} // namespace Game::WaterClub::Volleyball::Scripts
