#pragma once

#include "minigames/water/volleyball/ball/Ball.h"
#include "minigames/water/volleyball/input/EnemyMovementController.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// How likely the opponent is to run to the right spot, hit by hit of a rally.
class EnemyChanceController : public Component {
public:
    float Probability() const { return chances.at(index); }
    /// The last chance holds for all later hits.
    void NextStep() { index = std::min(index + 1, chances.size() - 1); }
    void ClearProbability() { index = 0; }

private:
    std::vector<float> chances{1};
    size_t index = 0;
    FIELDS(chances)
};

/// Serves, aims each hit at a point of the other half, and tells the opponent where to run.
class BallController : public Component {
public:
    using Targets = std::vector<Ref<Transform>>;

    /// `playerTargets` are for the player's hits: two or more, on the opponent's half. Of either list, one
    /// must always be far enough from the ball.
    void Initialize(Ref<Ball> ball, Targets playerTargets, Targets enemyTargets,
                    Ref<EnemyMovementController> enemyMovementController);
    void SpawnBall();

private:
    void OnCallPush(VolleyballEntities side);
    void EnemyHit();
    void PlayerHit();
    Ref<Transform> GetRandomTargetWithCondition(Targets targets) const;
    void PushTo(const Transform& target);

    Vec3 ballSpawnToEnemyDiff{-2, 4, 0};
    float distanceCondition = 3.5f;        ///< no nearer target is chosen
    std::vector<float> ballAngles{45, 60}; ///< degrees
    std::vector<std::string> pushBallSounds{"variduv_18", "variduv_19"};
    Ref<EnemyChanceController> enemyChanceController;
    Ref<EnemyMovementController> enemyMovementController;
    Ref<Ball> ball;
    Targets playerTargets, enemyTargets;
    FIELDS(ballSpawnToEnemyDiff, distanceCondition, ballAngles, pushBallSounds, enemyChanceController)
};

} // namespace Game::WaterClub::Volleyball::Scripts
