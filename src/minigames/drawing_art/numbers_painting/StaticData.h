#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

/// What the gallery hands over to the painting scene.
struct StaticData {
    static inline int PuzzleID = 0;
};

} // namespace Game::DrawClub::NumbersPainting
