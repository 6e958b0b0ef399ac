#include "minigames/water/volleyball/match/SceneInitializer.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(SceneInitializer, Component)

constexpr float waterLine = -1.85f;

namespace {

GameLogic::Side Place(Athlete& doll, Transform& spawnPoint) {
    doll.characterStateMachine->Enter<IdleState>();
    doll.transform->SetPosition(spawnPoint.Position());
    return {&doll, &spawnPoint};
}

} // namespace

void SceneInitializer::OnStarted() {
    const Ref<Ball> ball = gameFactory->CreateBall();
    const Ref<BallShadow> shadow = gameFactory->CreateBallShadow();
    shadow->Initialize(ball->transform, waterLine);
    const Ref<Environment> court = gameFactory->CreateEnvironment();
    const Ref<UI> ui = gameFactory->CreateUI();
    ui->Initialize(uiCamera);

    const Ref<Player> player = gameFactory->CreatePlayer();
    player->Initialize(Contestant::Player());
    const GameLogic::Side left = Place(*player, *court->PlayerSpawnPoint);
    playerInput.emplace(std::vector<Ref<IInputSystem>>{ui->uiInputSystem, keyboardInputSystem});
    player->Initialize(Ref(&*playerInput), court->PlayerLeftBorder, court->PlayerRightBorder);
    ui->Get<ArrowGuide>()->Initialize(*ui->countdown, ball, shadow, player->transform, Ref(&*playerInput));

    const Contestant::Character opponent = Contestant::OpponentFrom(enemies);
    const Ref<Enemy> enemy = gameFactory->CreateEnemy();
    enemy->Initialize(opponent);
    const GameLogic::Side right = Place(*enemy, *court->EnemySpawnPoint);

    ballController->Initialize(ball, court->PlayerTargets, court->EnemyTargets,
                               enemy->enemyMovementController);
    victoryChecker->Initialize(ui->score);
    gameLogic->Initialize(ui->countdown, *ball, left, right);
    gameLogic->BeginGame(opponent);
}

} // namespace Game::WaterClub::Volleyball::Scripts
