#include "minigames/water/slide/view/Progress.h"

namespace Game::WaterSlide {

COMPONENT(ProgressIndicator, Component)
COMPONENT(ProgressIndicationSystem, Component)

float ProgressCalculation::CalculateProgress() {
    // On from her last place: where the slide crosses itself, another one may be as near.
    while (nearest + 1 < way.size() && Away(nearest + 1) <= Away(nearest)) ++nearest;
    return Engine::InverseLerp(way.front().walked, way.back().walked, way[nearest].walked);
}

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
