#include "minigames/sport/soccer/match/SceneInitializer.h"

namespace Game::SportClub::Soccer::Scripts {

using namespace InputSystems;

COMPONENT(GameFactory, Component)
COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnCreated() {
    const auto difficulty = std::make_shared<GameDifficulty>();
    const auto field = gameFactory->CreateEnvironment();
    field->cushion->Initialize(*gameLogic, difficulty);
    const auto ball = gameFactory->CreateBall();
    ball->Initialize(field->groundCollider);
    const auto ui = gameFactory->CreateUI();
    ui->uiInputSystem->Initialize(*gameLogic);
    ui->Initialize(camera, fixedUpdateTimer);

    const auto player = gameFactory->CreatePlayerAt(field->PlayerStartPosition());
    player->Dress(Contestant::Player());
    const auto keyboard = Object::New<StandaloneInputSystem>("StandaloneInputSystem");
    auto input = std::make_shared<CombinedInputSystem>(InputList{ui->uiInputSystem, keyboard});
    player->Initialize(std::move(input), field->groundCollider, field->PlayerStartPosition(), *gameLogic,
                       Direction::Right);
    ui->Get<BallGuide>()->Initialize(player->Get<SoccerPlayer>(), ball, *gameLogic);

    // The first pause comes now: buttons and player hear of it, the opponent does not.
    gameLogic->Initialize({field->soccerGoals.begin(), field->soccerGoals.end()}, ui->uiScore,
                          fixedUpdateTimer, ball, ui->countdown, difficulty, ui->buttonsHighlighter);

    const Character opponent = Contestant::OpponentFrom({enemyFirstCharacter, enemySecondCharacter});
    const auto enemy = gameFactory->CreateEnemyAt(field->EnemyStartPosition());
    enemy->Dress(Contestant::Master(opponent));
    const AiModule::AiTargets targets{ball, player, field->Center(), field->AIDefencePoint(),
                                      field->AttackPoint()};
    enemy->Initialize(field->groundCollider, targets, gameLogic, field->EnemyStartPosition(), difficulty,
                      Direction::Left);

    field->cornerSolver->Initialize(ball, player, enemy, difficulty);
    player->FollowScore(*gameLogic, ui->uiScore);
    enemy->FollowScore(*gameLogic, ui->uiScore);

    ShowPreview(opponent);
}

void SceneInitializer::ShowPreview(Character opponent) {
    const auto preview = Engine::Copy(*charactersPreviewPrefab);
    preview->GetCanvas()->SetCamera(camera);
    preview->Complete.Add(this, [this](Character) { gameLogic->BeginGame(); });
    preview->Activate(opponent);
}

} // namespace Game::SportClub::Soccer::Scripts
