/*
 * Chooses where levels come from by whether the lesson is done. The generator is set before Begin,
 * which creates a level.
 */
#include "minigames/drawing_art/water_colour_sort/SceneInitializer.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(SceneInitializer, Component)

void SceneInitializer::OnStarted() {
    gameLogic->levelGenerator =
        tutorial->IsTutorialCompleted() ? defaultLevelGenerator : tutorialLevelGenerator;
    gameLogic->Begin();
}

} // namespace Game::DrawClub::WaterColorSort
