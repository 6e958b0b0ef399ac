#include "minigames/drawing_art/colour_mix/flow/FinalController.h"

#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"
#include "metagame/minigame_frame/scores/LeaderboardEntry.h"

namespace ColorMix {

using namespace ::Game::MiniGames;
using namespace ::Game::Scripts::GameScore;
using namespace ::Game::WinPanelModule::Scripts;

COMPONENT(ResultCheckerController, Component)
COMPONENT(FinalController, Component, PlayFinal)

constexpr float panelDelay = 5;     // s in which the bar fills and is looked at
constexpr auto scoreKey = "Player"; // of the leaderboard in the store

void FinalController::OnShown() {
    paintProcessController->canvasCleaned.Add(&links, [this] {
        if (resultChecker->IsPaperWhite()) return; // she has not painted yet, as far as she can see
        if (!std::exchange(isFinalButtonShowed, true)) finalButton->Show();
    });
}

void FinalController::PlayFinal() {
    if (std::exchange(isFinished, true)) return;
    Start(End());
    KOZ::AudioController::PlaySound("SFX_puzzle_done");
}

Steps FinalController::End() {
    finalButton->Hide();
    brushPanel->HidePanel();
    colorsPanel->HidePanel();
    Engine::Tween::MoveX(papers, 0, movementDuration);
    completeIndicatorController->Show(true);
    co_await Seconds(movementDuration);

    const int percent = resultChecker->GetResultInPercent();
    const int crystals = resultChecker->GetResultInCrystalls(percent);
    PayReward(crystals); // before she sees them: she may leave while the bar fills
    const auto entry = LeaderboardEntry::Register(scoreKey, Contestant::Player().Name(), percent);
    completeIndicatorController->FillIndicator(percent);
    completeIndicatorController->FillCrystal(percent, crystals);
    co_await Seconds(panelDelay);

    WinPanelFactory::CreateWinPanel(ColorMixLeaderboardWinPanel, KOZ::Scenes::DrawClubLocation, crystals,
                                    entry);
}

} // namespace ColorMix
