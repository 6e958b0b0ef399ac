#include "minigames/drawing_art/colour_mix/flow/FinalController.h"

#include "metagame/Names.h"

namespace ColorMix {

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
    AudioController::PlaySound("SFX_puzzle_done");
}

Steps FinalController::End() {
    finalButton->Hide();
    brushPanel->HidePanel();
    colorsPanel->HidePanel();
    Tween::MoveX(papers, 0, movementDuration);
    completeIndicatorController->Show(true);
    co_await Seconds(movementDuration);

    const int percent = resultChecker->GetResultInPercent();
    const int crystals = resultChecker->GetResultInCrystalls(percent);
    PayReward(crystals); // before she sees them: she may leave while the bar fills
    const auto entry = LeaderboardEntry::Register(scoreKey, Contestant::Player().Name(), percent);
    completeIndicatorController->FillIndicator(percent);
    completeIndicatorController->FillCrystal(percent, crystals);
    co_await Seconds(panelDelay);

    WinPanelFactory::CreateWinPanel(ColorMixLeaderboardWinPanel, Scenes::DrawClubLocation, crystals, entry);
}

} // namespace ColorMix
