#pragma once

#include "engine/ui/Canvas.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "minigames/water/volleyball/ball/BallShadow.h"
#include "minigames/water/volleyball/dolls/Athletes.h"
#include "minigames/water/volleyball/match/Score.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// The points of the court.
class Environment : public Component {
public:
    Ref<Transform> PlayerLeftBorder, PlayerRightBorder;
    std::vector<Ref<Transform>> PlayerTargets; ///< for the player's hits, on the opponent's half
    std::vector<Ref<Transform>> EnemyTargets;
    Ref<Transform> PlayerSpawnPoint, EnemySpawnPoint;

    FIELDS(PlayerLeftBorder, PlayerRightBorder, PlayerTargets, EnemyTargets, PlayerSpawnPoint,
           EnemySpawnPoint)
};

/// Arrows, score and countdown.
class UI : public Component {
public:
    Ref<UiInputSystem> uiInputSystem;
    Ref<Score> score;
    Ref<MiniGames::Countdown> countdown;

    void Initialize(Ref<Engine::Camera> worldCamera);

private:
    std::vector<Ref<Engine::Canvas>> canvases;
    FIELDS(uiInputSystem, score, countdown, canvases)
};

/// Copies the game's templates into the scene.
class GameFactory : public Component {
public:
    Ref<Ball> CreateBall() const { return Engine::Copy(*ballPrefab); }
    Ref<BallShadow> CreateBallShadow() const { return Engine::Copy(*ballShadowPrefab); }
    Ref<UI> CreateUI() const { return Engine::Copy(*uiPrefab); }
    Ref<Environment> CreateEnvironment() const { return Engine::Copy(*environment); }
    Ref<Player> CreatePlayer() const { return Engine::Copy(*playerPrefab); }
    Ref<Enemy> CreateEnemy() const { return Engine::Copy(*enemyPrefab); }

private:
    Ref<Ball> ballPrefab;
    Ref<BallShadow> ballShadowPrefab;
    Ref<UI> uiPrefab;
    Ref<Environment> environment;
    Ref<Player> playerPrefab;
    Ref<Enemy> enemyPrefab;
    FIELDS(ballPrefab, ballShadowPrefab, uiPrefab, environment, playerPrefab, enemyPrefab)
};

} // namespace Game::WaterClub::Volleyball::Scripts
