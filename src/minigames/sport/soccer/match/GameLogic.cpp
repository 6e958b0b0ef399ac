#include "minigames/sport/soccer/match/GameLogic.h"

#include "engine/tween/Timeline.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "minigames/sport/soccer/field/AudioMaterials.h"

namespace Game::SportClub::Soccer::Scripts {

using ::Game::Scripts::Extensions::EnumerableExtensions;

COMPONENT(GoalEffector, Component)
COMPONENT(GameLogic, Component)

namespace {

constexpr Vec3 kickOffPoint{0, 3, 0};
constexpr float difficultyStep = 0.1f;                 // up for each goal of hers, down for each against her
constexpr int winReward = 30, lossReward = 10;         // diamonds
constexpr float leftHintAt = 0.5f, rightHintAt = 2.5f; // s after the first kick-off, along with the voice

constexpr std::array goalToEnemyGateVoices{"variduv_20", "variduv_21", "variduv_22"};
constexpr std::array goalToPlayerGateVoices{"variduv_11", "variduv_12", "variduv_13"};
constexpr std::array winVoices{"variduv_23", "variduv_24"};
constexpr std::array lossVoices{"variduv_13", "variduv_14", "variduv_15"};

void EndWith(std::string_view panel, int reward, std::span<const char* const> voices) {
    PayReward(reward);
    VoicePlayer::PlayOneAsSolo(voices);
    WinPanelFactory::CreateWinPanel(panel, Scenes::SportClubLocation, reward);
}

} // namespace

void GoalEffector::PlayBallHitParticle(Vec3 position) {
    ballHitParticle->transform->SetPosition(position);
    ballHitParticle->Play();
}

void GoalEffector::PlayPlayerWinParticles() {
    for (const auto& particles : playerWinParticles) particles->Play();
}

void GoalEffector::PlayEnemyWinParticles() {
    for (const auto& particles : enemyWinParticles) particles->Play();
}

void GameLogic::Initialize(const std::vector<Ref<IGoalRegistrator>>& goalRegistrators, Ref<IScore> score,
                           Ref<FixedUpdateTimer> timer, Ref<Ball> ball, Ref<Countdown> countdown,
                           std::shared_ptr<GameDifficulty> gameDifficulty,
                           Ref<ButtonsHighlighter> buttonsHighlighter) {
    for (const auto& gate : goalRegistrators) gate->OnGoalRegistered.Add(this, &GameLogic::CountGoal);
    this->score = score;
    this->timer = timer;
    this->ball = ball;
    this->countdown = countdown;
    this->gameDifficulty = std::move(gameDifficulty);
    this->buttonsHighlighter = buttonsHighlighter;
    countdown->OnComplete.Add(this, &GameLogic::KickOff);
    timer->OnCompleted.Add(this, &GameLogic::CompleteGame);
    SetStatus(GameStatus::Paused);
}

void GameLogic::SetStatus(GameStatus to) {
    if (std::exchange(gameStatus, to) != to) OnChanged.Raise(to);
}

void GameLogic::KickOff() {
    SetStatus(GameStatus::Running);
    ball->RespawnAt(kickOffPoint);
    ball->object->SetActive(true);
    timer->Play();
    if (!std::exchange(speakerWasPlayed, true)) ExplainButtons();
}

void GameLogic::ExplainButtons() {
    AudioController::PlayVoice("variduv_40");
    Engine::Timeline(this)
        .CallAt(leftHintAt, this, [this] { buttonsHighlighter->HighlightLeftButtons(); })
        .CallAt(rightHintAt, this, [this] { buttonsHighlighter->HighlightRightButtons(); });
}

void GameLogic::CountGoal(Entities gateOwner) {
    if (gameStatus == GameStatus::Paused || gameStatus == GameStatus::Completed) return;
    ball->object->SetActive(false);
    goalEffector->PlayBallHitParticle(ball->Position());

    const bool isHers = gateOwner == Entities::Enemy;
    gameDifficulty->SetDifficulty(gameDifficulty->Difficulty() + (isHers ? difficultyStep : -difficultyStep));
    if (isHers) {
        score->SetPlayerScore(score->PlayerScore() + 1);
        goalEffector->PlayPlayerWinParticles();
    } else {
        score->SetEnemyScore(score->EnemyScore() + 1);
        goalEffector->PlayEnemyWinParticles();
    }

    auto voice = VoicePlayer::PlayOneAsSolo(isHers ? goalToEnemyGateVoices : goalToPlayerGateVoices);
    voice.OnComplete({this, &GameLogic::PlayOn});
    AudioController::PlaySound(AudioMaterials::goal);

    if (IsDecided()) return CompleteGame();
    timer->SetPause(true);
    SetStatus(GameStatus::Paused);
}

void GameLogic::PlayOn() {
    if (!IsDecided()) countdown->Activate();
}

bool GameLogic::IsDecided() const {
    return score->PlayerScore() == targetScore || score->EnemyScore() == targetScore;
}

void GameLogic::CompleteGame() {
    timer->SetPause(true);
    SetStatus(GameStatus::Completed);
    if (score->PlayerScore() < score->EnemyScore())
        EndWith(SoccerLosePanel, lossReward, lossVoices);
    else
        EndWith(SoccerWinPanel, winReward, winVoices);
}

} // namespace Game::SportClub::Soccer::Scripts
