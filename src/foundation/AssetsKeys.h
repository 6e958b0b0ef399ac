#pragma once

#include <string_view>

/// Names under which `Resources::Load` finds content.
namespace Game::Scripts::AssetsManagement::AssetsKeys {

// End panels, each in the folder of its game.
constexpr std::string_view DEFAULT_WIN_PANEL = "WIN PANEL-Default";
constexpr std::string_view STACK_JUMP_WIN_PANEL = "WIN PANEL-StackJump";
constexpr std::string_view SOCCER_WIN_PANEL = "WIN PANEL-SoccerWin";
constexpr std::string_view SOCCER_LOSE_PANEL = "WIN PANEL-SoccerLose";

// A picture to paint by numbers, and its blank preview; its id follows.
constexpr std::string_view PUZZLE_PREFIX = "Puzzle_";
constexpr std::string_view PUZZLE_NO_COLOR_PICTURE_PREFIX = "NoColor_";

} // namespace Game::Scripts::AssetsManagement::AssetsKeys
