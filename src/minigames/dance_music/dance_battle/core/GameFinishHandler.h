#pragma once

#include "minigames/dance_music/dance_battle/core/GameProcess.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// One side of the battle.
struct Side {
    std::unique_ptr<GameProcess> gameProcess;
    Ref<ActionsViewContainer> actionsViewContainer;
    Ref<Character> character;
    int score = 0;
};

/// Ends the match: pays, lets both dolls show how they feel, and then opens the end panel.
class GameFinishHandler {
public:
    /// Tells whether the player has won; a tie is a win. `runner` keeps the time until the panel comes.
    static bool Handle(const Side& player, const Side& enemy, Component& runner, Object& inputPanel);
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
