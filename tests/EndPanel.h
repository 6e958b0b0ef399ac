#pragma once

#include "Play.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace Engine {

/// s from the opening of an end panel, also of one with a leaderboard or with a last look at the game
constexpr double untilTreasure = 7;

inline bool HasEndPanel() { return bool(World::Find<::Game::WinPanelModule::Scripts::WinPanelBase>()); }

/// Opens the chest of an end panel that shows it, and goes on. False when that does not lead to `scene`.
inline bool OpenTreasureAndLeave(Play& game, std::string_view scene) {
    game.Touch("Treasure");
    game.Run(6);
    game.Touch("Continue");
    return game.RunUntilScene(scene);
}

/// The same from the moment a game's end panel opens.
inline bool DoubleRewardAndLeave(Play& game, std::string_view scene) {
    game.Run(untilTreasure);
    return OpenTreasureAndLeave(game, scene);
}

} // namespace Engine
