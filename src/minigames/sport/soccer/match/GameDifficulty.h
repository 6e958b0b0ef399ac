#pragma once

#include "minigames/sport/soccer/Roles.h"

namespace Game::SportClub::Soccer::Scripts {

/// How well the opponent plays. It is kept from match to match, and read anew at each use.
class GameDifficulty : public IDifficultyProvider {
public:
    /// Puts a damaged value aside.
    float Difficulty() const override;
    /// Held within 0 to 1.
    void SetDifficulty(float to);
};

} // namespace Game::SportClub::Soccer::Scripts
