#pragma once

#include "minigames/drawing_art/water_colour_sort/levels/LevelGeneratorBase.h"

namespace Game::DrawClub::WaterColorSort {

/// Hands out the easy levels of the first game, each once.
class TutorialLevelGenerator : public LevelGeneratorBase {
public:
    Event<> onAllLevelsProvided; ///< while the last one is handed out

    Filling GenerateLevel() override;

private:
    std::vector<Filling> levels; ///< none may have fewer flasks than the one before it
    size_t index = 0;
    FIELDS(levels)
};

} // namespace Game::DrawClub::WaterColorSort
