#pragma once

#include "foundation/AssetsKeys.h"

#include <string>

// The end panels of the games, each a template. A new game names its own where it ends.

inline const std::string StackJumpWinPanel =
    Text("StackJump/", ::Game::Scripts::AssetsManagement::AssetsKeys::STACK_JUMP_WIN_PANEL);
inline const std::string SoccerWinPanel =
    Text("Soccer/", ::Game::Scripts::AssetsManagement::AssetsKeys::SOCCER_WIN_PANEL);
inline const std::string SoccerLosePanel =
    Text("Soccer/", ::Game::Scripts::AssetsManagement::AssetsKeys::SOCCER_LOSE_PANEL);
constexpr std::string_view TennisWinPanel = "Tennis/WIN PANEL-TennisWin";
constexpr std::string_view TennisLosePanel = "Tennis/WIN PANEL-TennisLose";
constexpr std::string_view BowlingLosePanel = "Bowling/WIN PANEL-BowlingLose";
constexpr std::string_view BowlingLeaderboardWinPanel = "Bowling/WIN PANEL-BowlingWinLeaderboard";
constexpr std::string_view GymnasticsWinPanel = "Gymnastics/WIN PANEL-GymnasticsWin";
constexpr std::string_view HoopsScoreWinPanel = "Hoops/WIN PANEL-HoopsScoreWinPanel";
constexpr std::string_view HoopsLosePanel = "Hoops/WIN PANEL-HoopsLose";
constexpr std::string_view VolleyballWinPanel = "Volleyball/WIN PANEL-VolleyballWin";
constexpr std::string_view VolleyballLosePanel = "Volleyball/WIN PANEL-VolleyballLose";
constexpr std::string_view WaterSlideWinPanel = "WaterSlide/WIN PANEL-WaterSlideWin";
constexpr std::string_view WaterSlideLosePanel = "WaterSlide/WIN PANEL-WaterSlideLose";
constexpr std::string_view IceCreamWinPanel = "IceCream/WIN PANEL-IceCreamWin";
constexpr std::string_view WaterGunWinPanel = "WaterGun/WIN PANEL-WaterGunWin";
constexpr std::string_view SnakeScoreLeaderboardWinPanel = "Snake/WIN PANEL-SnakeScoreWin";
constexpr std::string_view SnakeTimeLeaderboardWinPanel = "Snake/WIN PANEL-SnakeTimeScoreWin";
constexpr std::string_view SnakeLosePanel = "Snake/WIN PANEL-SnakeLose";
constexpr std::string_view ConnectPairWinPanel = "ConnectPair/WIN PANEL-ConnectPairWin";
constexpr std::string_view ConnectPairLosePanel = "ConnectPair/WIN PANEL-ConnectPairLose";
constexpr std::string_view DanceBattleWinPanel = "DanceBattle/WIN PANEL-DanceBattleWin";
constexpr std::string_view DanceBattleLosePanel = "DanceBattle/WIN PANEL-DanceBattleLose";
constexpr std::string_view DjGameWinPanel = "DjGame/WIN PANEL-DjGameWin";
constexpr std::string_view MusicVideoWinPanel = "MusicVideo/WIN PANEL-MusicVideoWin";
constexpr std::string_view FindTheDollWinPanel = "FindTheDoll/WIN PANEL-FindTheDollWin";
constexpr std::string_view FindTheDollLosePanel = "FindTheDoll/WIN PANEL-FindTheDollLose";
constexpr std::string_view FreePaintingWinPanel = "FreePainting/WIN PANEL-FreePaintingWin";
constexpr std::string_view ColorMixWinPanel = "ColorMix/WIN PANEL-ColorMixWin";
constexpr std::string_view ColorMixLeaderboardWinPanel = "ColorMix/WIN PANEL-ColorMixLeaderboardWinPanel";
constexpr std::string_view ColorsInOrderWinPanel = "ColorsInOrder/WIN PANEL-ColorsInOrderWin";
constexpr std::string_view NumberPaintingWinPanel = "NumbersPainting/WIN PANEL-NumberPaintingWin";
constexpr std::string_view ScrapbookingWinPanel = "Scrapbooking/WIN PANEL-ScrapbookingWin";
