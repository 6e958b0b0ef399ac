#include "minigames/sport/tennis/match/TennisController.h"

namespace Game::Tennis {

COMPONENT(TennisTutorial, Component)
COMPONENT(TennisController, Component)

constexpr int winReward = 30, comfortReward = 10; // diamonds
constexpr auto club = Scenes::SportClubLocation;
constexpr auto startVoice = "variduv_31", lessonVoice = "variduv_32", winVoice = "variduv_23",
               comfortVoice = "variduv_13";

void TennisController::OnShown() {
    TennisBall& ball = tennisSetManager->Ball();
    ball.TriggerEnter.Add(&links, [this](const Engine::Collider3D& entered) { CheckRules(entered); });
    ball.CollisionEnter.Add(&links, [this](const Engine::Contact3D& contact) {
        Teach();
        CheckRules(contact.collider);
    });
    charactersPreview->Complete.Add(&links, [this](auto) { countdown->Activate(); });
    countdown->OnComplete.Add(&links, [this] { Init(); });
    RacketBase::BallHit.Add(&links, [this](bool byPlayer) { isPlayer = byPlayer; });
    tennisSetManager->Spawner().BallInPosition.Add(&links, [this] { isRuleActive = true; });
}

void TennisController::OnStarted() {
    backgroundSound->PlayMusic();
    charactersPreview->object->SetActive(true);
    charactersPreview->Activate();
}

void TennisController::Init() {
    ResetRuleState(); // the last match may have been left in mid-rally
    canvas->SetEnabled(true);
    scoreToWin = tennisSetManager->SetCountToWin();
    tennisSetManager->StartGame(isPlayer);
    tennisTutorial->Tutorial().Init();
    AudioController::PlayVoice(startVoice);
}

void TennisController::Teach() {
    auto& lesson = tennisTutorial->Tutorial();
    if (!lesson.IsTutorialActive()) return;
    lesson.NextStep();
    VoicePlayer::PlayVoiceAsSolo(lessonVoice);
}

void TennisController::CheckRules(const Engine::Collider3D& touched) {
    if (!isRuleActive) return;
    for (const Ref<RuleBase>& rule : rules) {
        if (!rule || !rule->Execute(touched)) continue;
        isRuleActive = false;
        AddScore(rule->Score(), isPlayer != rule->AddScoreToOpponent());
        return ResetRuleState();
    }
}

void TennisController::ResetRuleState() {
    for (const Ref<RuleBase>& rule : rules)
        if (rule) rule->ResetState();
}

void TennisController::AddScore(int score, bool toPlayer) {
    int& total = toPlayer ? youScore : botScore;
    total += score;
    scoreManager->SetScore(total, toPlayer);
    if (total < scoreToWin) return tennisSetManager->NextSet();
    tennisSetManager->BallInWait();
    Finish();
}

void TennisController::Finish() {
    const bool isWin = youScore >= scoreToWin;
    const int reward = isWin ? winReward : comfortReward;
    racketHint->End();
    AudioController::PlayVoice(isWin ? winVoice : comfortVoice);
    PayReward(reward);
    if (isWin) onWin.Raise();
    if (isWin)
        WinPanelFactory::CreateWinPanel(TennisWinPanel, club, reward);
    else
        WinPanelFactory::CreateWinPanel(TennisLosePanel, club, reward);
}

} // namespace Game::Tennis
