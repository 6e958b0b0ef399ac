#pragma once

#include "framework/scenes/Scenes.h"
#include "metagame/minigame_frame/panels/WinPanels.h"
#include "metagame/minigame_frame/scores/LeaderboardEntry.h"

namespace Game::WinPanelModule::Scripts {

class WinPanelBase;

/// How every game ends. It pays first, since the panel only shows what was paid; then:
///
///     WinPanelFactory::CreateWinPanel(SoccerWinPanel, Scenes::SportClubLocation, 30);
///
/// or, with its new result, for a template that shows the "EndPanel/Board":
///
///     WinPanelFactory::CreateWinPanel(HoopsScoreWinPanel, club, 20, entry);
///
/// The panel covers the game and stays until its button leads to `nextScene`. The reward may be 0.
class WinPanelFactory {
public:
    using LeaderboardEntry = ::Game::Scripts::GameScore::LeaderboardEntry;

    /// `key` is the panel's template. Throws when there is none.
    static Ref<WinPanelBase> CreateWinPanel(std::string_view key, KOZ::Scenes nextScene, int reward);
    static Ref<WinPanelBase> CreateWinPanel(std::string_view key, KOZ::Scenes nextScene, int reward,
                                            const LeaderboardEntry& entry);
    /// The keys of all end panels that there are.
    static std::vector<std::string> Keys();
};

} // namespace Game::WinPanelModule::Scripts
