#include "minigames/drawing_art/colours_in_order/FinalSceneController.h"

#include "metagame/Names.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace ColorsInOrder {

COMPONENT(FinalSceneController, Component, Pay)

constexpr float panelDelay = 1; // s

void FinalSceneController::OnCreated() {
    gameStateController->gameFinished.Add(this, &FinalSceneController::OnGameFinished);
}

void FinalSceneController::Pay() {
    if (reward > 0 && !std::exchange(isPaid, true)) PayReward(reward);
}

void FinalSceneController::OnGameFinished() {
    Pay();
    CallAfter(panelDelay, &FinalSceneController::ShowPanel);
}

void FinalSceneController::ShowPanel() {
    WinPanelFactory::CreateWinPanel(ColorsInOrderWinPanel, Scenes::DrawClubLocation, reward)->ShowSign(sign);
}

} // namespace ColorsInOrder
