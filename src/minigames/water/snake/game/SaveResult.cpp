#include "minigames/water/snake/game/SaveResult.h"

#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"
#include "metagame/minigame_frame/scores/LeaderboardEntry.h"

namespace ZudoZizo::Snake {

namespace GameScore = Game::Scripts::GameScore;
using namespace Game::WinPanelModule::Scripts;

COMPONENT(SaveResult, Component)

constexpr int leastReward = 10, mostReward = 30; // diamonds; who is put out gets 10
// in the order of `GameType`
constexpr std::array listKeys{"Snake_Time_Score", "Snake_PlayWithBot_Score", "Snake_Multiplayer_Score",
                              "Snake_By_Score"};

Steps SaveResult::Save(GameType gameType, Result result, float panelDelay) {
    using Handlers = GameScore::ScoreContainerHandlers;
    const bool isByTime = gameType == GameType::ScoreByTime;
    const auto order =
        isByTime ? Handlers::LeaderboardGameTimeScoreHandler() : Handlers::LeaderboardGameScoreHandler();
    const auto entry = GameScore::LeaderboardEntry::Register(listKeys.at(size_t(gameType)), result.name,
                                                             isByTime ? result.time : result.score, order);

    const int reward = std::clamp(result.score, leastReward, mostReward);
    Game::MiniGames::PayReward(reward);

    co_await RealSeconds(panelDelay);
    constexpr auto club = KOZ::Scenes::WaterClubLocation;
    if (isByTime)
        WinPanelFactory::CreateWinPanel(SnakeTimeLeaderboardWinPanel, club, reward, entry);
    else
        WinPanelFactory::CreateWinPanel(SnakeScoreLeaderboardWinPanel, club, reward, entry);
}

} // namespace ZudoZizo::Snake
