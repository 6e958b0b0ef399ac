#include "minigames/drawing_art/colours_in_order/FinalSceneController.h"

#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"

namespace ColorsInOrder {

using namespace Game::WinPanelModule::Scripts;

COMPONENT(FinalSceneController, Component, Pay)

constexpr float panelDelay = 1; // s

void FinalSceneController::OnCreated() {
    gameStateController->gameFinished.Add(this, &FinalSceneController::OnGameFinished);
}

void FinalSceneController::Pay() {
    if (reward > 0 && !std::exchange(isPaid, true)) Game::MiniGames::PayReward(reward);
}

void FinalSceneController::OnGameFinished() {
    Pay();
    CallAfter(panelDelay, &FinalSceneController::ShowPanel);
}

void FinalSceneController::ShowPanel() {
    WinPanelFactory::CreateWinPanel(ColorsInOrderWinPanel, KOZ::Scenes::DrawClubLocation, reward)
        ->ShowSign(sign);
}

} // namespace ColorsInOrder
