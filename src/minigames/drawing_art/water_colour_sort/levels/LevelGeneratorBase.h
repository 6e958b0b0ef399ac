#pragma once

#include "engine/Engine.h"
#include "minigames/drawing_art/water_colour_sort/Rules.h"

namespace Game::DrawClub::WaterColorSort {

/// Where levels come from.
class LevelGeneratorBase : public Component {
public:
    virtual Filling GenerateLevel() = 0;
};

} // namespace Game::DrawClub::WaterColorSort
