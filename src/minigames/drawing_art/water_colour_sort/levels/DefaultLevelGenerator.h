#pragma once

#include "minigames/drawing_art/water_colour_sort/levels/LevelGeneratorBase.h"

namespace Game::DrawClub::WaterColorSort {

/// Makes a level by chance: it begins with a sorted one, and pours backwards, one liquid at a time.
class DefaultLevelGenerator : public LevelGeneratorBase {
public:
    Filling GenerateLevel() override;
    /// There must be more holders than groups, which are the colours. Moves that can't be made are skipped.
    static Filling GenerateLevel(int holderCount, int groupCount, int moves);

private:
    Vec2 swapsRange{25, 80}; ///< the fewest and the most moves
    int targetColors = 4;
    int extraHoldersCount = 1; ///< flasks beyond one for each colour
    FIELDS(swapsRange, targetColors, extraHoldersCount)
};

} // namespace Game::DrawClub::WaterColorSort
