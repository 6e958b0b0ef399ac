#pragma once

#include "Play.h"

namespace Engine {

/// From the moment a game's end panel opens: opens the chest, and goes on. False when that does not lead to
/// `scene`.
inline bool DoubleRewardAndLeave(Play& game, std::string_view scene) {
    game.Run(5.5);
    game.Touch("Treasure");
    game.Run(6);
    game.Touch("Continue");
    return game.RunUntilScene(scene);
}

} // namespace Engine
