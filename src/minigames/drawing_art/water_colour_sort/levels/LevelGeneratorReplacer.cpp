/*
 * Listens for the tutorial levels running out, and then hands the game the default generator for
 * the levels that follow.
 */
#include "minigames/drawing_art/water_colour_sort/levels/LevelGeneratorReplacer.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(LevelGeneratorReplacer, Component)

void LevelGeneratorReplacer::OnCreated() {
    tutorialLevelGenerator->onAllLevelsProvided.Add(
        this, [this] { gameLogic->levelGenerator = defaultLevelGenerator; });
}

} // namespace Game::DrawClub::WaterColorSort
