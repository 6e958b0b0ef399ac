#include "minigames/sport/bowling/match/BowlingGameController.h"

namespace Game::Bowling {

COMPONENT(BowlingGameController, Component)

constexpr int winReward = 30, comfortReward = 10; // diamonds
constexpr auto club = Scenes::SportClubLocation;

static int RewardFor(bool isWin) { return isWin ? winReward : comfortReward; }

void BowlingGameController::OnShown() {
    charactersPreview->Complete.Add(&links,
                                    [this](Contestant::Character opponent) { ShowCutScene(opponent); });
    cutScene->OnStartGame.Add(&links, [this] { bowlingManager->Init(); });
    bowlingManager->IsDraw.Add(&links, [this] {
        Reward(false);
        cutScene->ShowDrawCutScene();
    });
    bowlingManager->IsPlayerWin.Add(&links, [this](bool isWin) {
        Reward(isWin);
        cutScene->ShowEndCutScene(isWin);
    });
    cutScene->OnEndGame.Add(&links, [this](bool isWin) { Finish(isWin); });
}

void BowlingGameController::OnStarted() {
    charactersPreview->object->SetActive(true);
    charactersPreview->Activate();
}

void BowlingGameController::ShowCutScene(Contestant::Character opponent) {
    const Contestant player = Contestant::Player(), rival = Contestant::Master(opponent);
    player.Dress(*playerAtLane);
    rival.Dress(*opponentAtLane);
    cutScene->SetPersonage(player, rival);
    cutScene->ShowStartCutScene();
}

void BowlingGameController::Reward(bool isWin) {
    entry = LeaderboardEntry::Register("Bowling_Score", Contestant::Player().Name(),
                                       bowlingManager->GetScore(BowlerType::Player));
    PayReward(RewardFor(isWin));
}

void BowlingGameController::Finish(bool isWin) {
    const int reward = RewardFor(isWin);
    if (isWin)
        WinPanelFactory::CreateWinPanel(BowlingLeaderboardWinPanel, club, reward, entry.value());
    else
        WinPanelFactory::CreateWinPanel(BowlingLosePanel, club, reward);
}

} // namespace Game::Bowling
