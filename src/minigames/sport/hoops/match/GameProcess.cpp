/*
 * Runs one race from the preview to the reward panel. Each stage leads to the next by an event or
 * callback: the preview's end starts the walk, arrival shows the buttons and starts the countdown,
 * and the countdown's end sets off the opponent and the timer. Presses are judged against the
 * current hoop of the player's row, and a finished jump refreshes the score on view. Once the time
 * is up, input and the opponent are stopped before the scores are compared and the reward is paid.
 */
#include "minigames/sport/hoops/match/GameProcess.h"

#include "engine/draw/Display.h"
#include "foundation/cameras/CameraFitSprite.h"

namespace Game::SportClub::Hoops::Scripts {

using namespace ::Game::Scripts::Common;

COMPONENT(GameProcess, Component)

constexpr float walkSpeed = 3;                      // units/s
constexpr float zoomTime = 1;                       // s
constexpr float resultDelay = 1.5f, panelDelay = 2; // s
constexpr int leastReward = 10, fullReward = 30;    // diamonds
constexpr int scoreForFullReward = 100;
constexpr std::array winVoices{"variduv_21", "variduv_23", "variduv_24"};
constexpr std::array loseVoices{"variduv_13", "variduv_14", "variduv_15"};

// Grows evenly with the score and stays at the full reward from 100 hoops on. The product comes
// before the integer division, so only the end result is rounded down: 37 hoops give 10 + 20 * 37
// / 100 = 10 + 7 = 17.
int RewardFor(int score) {
    return leastReward +
           (fullReward - leastReward) * std::min(score, scoreForFullReward) / scoreForFullReward;
}

void GameProcess::OnCreated() {
    charactersPreview->Complete.Add(this, [this](auto) { WalkToStart(); });
}

void GameProcess::Initialize(Ref<Character> playersDoll, Ref<Character> opponent, const UI& ui,
                             Ref<FixedUpdateTimer> matchTimer, Contestant::Character enemyType) {
    player = std::move(playersDoll);
    enemy = std::move(opponent);
    timer = std::move(matchTimer);
    inputSystem = ui.uiInputsSystem;
    inputPanel = ui.inputPanel;
    countdown = ui.countdown;
    scoreView = ui.scoreView;

    inputSystem->OnPressed.Add(this, &GameProcess::Judge);
    timer->OnCompleted.Add(this, [this] { Start(Finish()); });
    countdown->OnComplete.Add(this, &GameProcess::Begin);
    enemyGameProcess->Initialize(enemy, player->transform);
    // The preview goes last: its end sends `player` walking, so the fields must be set by then.
    charactersPreview->Activate(enemyType);
}

void GameProcess::WalkToStart() {
    player->MoveTo(playerStartPoint->Position(), walkSpeed, {this, &GameProcess::GetReady});
}

void GameProcess::GetReady() {
    const float halfHeight =
        CameraFitSpriteExtension::CalculateOrthographicSize(*fitSprite, FitType::Vertical);
    LookTween::Zoom(camera, halfHeight, zoomTime);
    // A resize puts back the height worked out above; it isn't calculated anew.
    Engine::Display::onResized.Add(this, [this, halfHeight](int, int) { camera->halfHeight = halfHeight; });
    inputPanel->Show(); // who is quick may jump during the countdown
    countdown->Activate();
}

void GameProcess::Begin() {
    enemyGameProcess->Begin();
    timer->Play();
    inputSystem->ActivateFirstTutorial();
    AudioController::PlayVoice("variduv_35");
}

void GameProcess::Judge(int id) {
    const auto hoop = hoopsFactory->GetCurrentHoop(playersRow);
    // A wrong press leaves the queue as it is, so the same hoop is still wanted.
    if (id != hoop->ID) {
        reaction->Say(wrongSounds);
        AudioController::PlaySound("SFX_color_button_jump_wrong_click");
        hoop->Call();
        return;
    }
    reaction->Say(correctSounds);
    AudioController::PlaySound("SFX_color_button_jump_click");
    // The hoop leaves the queue at the press, not at the end of the jump, so a quick second press
    // is already judged against the next hoop.
    hoopsFactory->RemoveFirstHoopFromQueue(playersRow);
    player->JumpTo(hoop, {this, &GameProcess::UpdateScore});
}

Steps GameProcess::Finish() {
    // From here on no press can start a jump, and one that is under way has the delay below to
    // end.
    inputSystem->OnPressed.Remove(this, &GameProcess::Judge);
    inputSystem->StopHint();
    inputPanel->Hide();
    enemyGameProcess->Stop();
    co_await Seconds(resultDelay);
    // A tie goes to the player: 12 against 12 is a win.
    const bool isWin = player->Score() >= enemy->Score();
    ShowResult(isWin);
    Start(Reward(isWin));
}

void GameProcess::ShowResult(bool isWin) {
    Character& winner = isWin ? *player : *enemy;
    Character& loser = isWin ? *enemy : *player;
    winner.ActivateFunAnimation();
    loser.ActivateSadAnimation();
    view->GoTo(*winner.transform);
    VoicePlayer::PlayOneAsSolo(isWin ? winVoices : loseVoices);
    completeParticle->transform->SetPosition(winner.transform->Position() + characterParticleDiff);
    completeParticle->Play();
}

Steps GameProcess::Reward(bool isWin) {
    const int score = player->ScoreToCome(); // the jump that is under way counts
    const int reward = RewardFor(score);
    // Pay and leaderboard entry come before the wait, so neither depends on the panel being
    // reached.
    PayReward(reward);

    const auto entry = LeaderboardEntry::Register("Hoops_score", player->Name(), score);
    co_await Seconds(panelDelay);
    WinPanelFactory::CreateWinPanel(isWin ? HoopsScoreWinPanel : HoopsLosePanel, Scenes::SportClubLocation,
                                    reward, entry);
}

} // namespace Game::SportClub::Hoops::Scripts
