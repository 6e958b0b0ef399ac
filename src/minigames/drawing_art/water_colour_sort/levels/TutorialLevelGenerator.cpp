/*
 * Hands out the stored levels in order and raises the event along with the last; a call after that
 * makes at() throw.
 */
#include "minigames/drawing_art/water_colour_sort/levels/TutorialLevelGenerator.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(TutorialLevelGenerator, LevelGeneratorBase)

Filling TutorialLevelGenerator::GenerateLevel() {
    const Filling level = levels.at(index++);
    if (index == levels.size()) onAllLevelsProvided.Raise();
    return level;
}

} // namespace Game::DrawClub::WaterColorSort
