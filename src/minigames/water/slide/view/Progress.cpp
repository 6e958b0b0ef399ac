#include "minigames/water/slide/view/Progress.h"

namespace Game::WaterSlide {

COMPONENT(ProgressIndicator, Component)
COMPONENT(ProgressIndicationSystem, Component)

void ProgressIndicationSystem::Initialize(Progress player, Progress enemy) {
    playerProgressCalculation = std::move(player);
    enemyProgressCalculation = std::move(enemy);
}

void ProgressIndicationSystem::OnFrame() {
    if (playerProgressCalculation)
        playerProgressIndicator->SetProgress(playerProgressCalculation->CalculateProgress());
    if (enemyProgressCalculation)
        enemyProgressIndicator->SetProgress(enemyProgressCalculation->CalculateProgress());
}

} // namespace Game::WaterSlide
