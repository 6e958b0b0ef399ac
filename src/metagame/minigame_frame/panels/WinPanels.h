#pragma once

#include "metagame/minigame_frame/panels/LeaderboardWinPanel.h"

namespace Game::WinPanelModule::Scripts {

// The end panels of all games. Each has a row in WinPanelFactory.cpp, which names its template.

class StackJumpWinPanel : public LeaderboardWinPanel {};
class SoccerWinPanel : public WinPanelBase {};
class SoccerLosePanel : public WinPanelBase {};
class TennisWinPanel : public WinPanelBase {};
class TennisLosePanel : public WinPanelBase {};
class BowlingLosePanel : public WinPanelBase {};
class BowlingLeaderboardWinPanel : public LeaderboardWinPanel {};
class GymnasticsWinPanel : public WinPanelBase {};
class HoopsScoreWinPanel : public LeaderboardWinPanel {};
class VolleyballWinPanel : public WinPanelBase {};
class VolleyballLosePanel : public WinPanelBase {};
class WaterSlideWinPanel : public WinPanelBase {};
class WaterSlideLosePanel : public WinPanelBase {};
class IceCreamWinPanel : public WinPanelBase {};
class WaterGunWinPanel : public LeaderboardWinPanel {};
class SnakeScoreLeaderboardWinPanel : public LeaderboardWinPanel {};
class SnakeTimeLeaderboardWinPanel : public LeaderboardWinPanel {};
class SnakeLosePanel : public WinPanelBase {};
class ConnectPairWinPanel : public WinPanelBase {};
class DanceBattleWinPanel : public WinPanelBase {};
class DanceBattleLosePanel : public WinPanelBase {};
class DjGameWinPanel : public LeaderboardWinPanel {};
class MusicVideoWinPanel : public WinPanelBase {};
class FindTheDollWinPanel : public WinPanelBase {};
class FindTheDollLosePanel : public WinPanelBase {};
class FreePaintingWinPanel : public WinPanelBase {};
class ColorMixWinPanel : public WinPanelBase {};
class ColorMixLeaderboardWinPanel : public LeaderboardWinPanel {};
class ColorsInOrderWinPanel : public WinPanelBase {};
class NumberPaintingWinPanel : public WinPanelBase {};
class ScrapbookingWinPanel : public WinPanelBase {};

} // namespace Game::WinPanelModule::Scripts
