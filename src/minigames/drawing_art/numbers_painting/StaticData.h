#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

/// What the gallery and the painting scene hand over to each other.
struct StaticData {
    static inline int PuzzleID = 0;
    static inline double CameAt = 0;        ///< game time at which she came from the club
    static inline int FinishedPictures = 0; ///< since then
};

} // namespace Game::DrawClub::NumbersPainting
