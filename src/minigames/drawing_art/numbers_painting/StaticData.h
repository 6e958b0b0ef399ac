#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

/// What the gallery and the painting scene hand over to each other.
struct StaticData {
    static inline int PuzzleID = 0;
    static inline int FinishedPictures = 0; ///< since she came from the club
};

} // namespace Game::DrawClub::NumbersPainting
