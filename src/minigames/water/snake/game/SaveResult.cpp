/*
 * Closes a won game: the result enters the mode's leaderboard and the reward is paid at once, then
 * after a wait in real time the panel shows that same entry and reward. The timed mode ranks by
 * time and the other modes by score, each with its own order handler and panel.
 */
#include "minigames/water/snake/game/SaveResult.h"

#include "metagame/Names.h"

namespace ZudoZizo::Snake {

COMPONENT(SaveResult, Component)

constexpr int leastReward = 10, mostReward = 30; // diamonds; who is put out gets 10
// in the order of `GameType`
constexpr std::array listKeys{"Snake_Time_Score", "Snake_PlayWithBot_Score", "Snake_Multiplayer_Score",
                              "Snake_By_Score"};

Steps SaveResult::Save(GameType gameType, Result result, float panelDelay) {
    using Handlers = Game::Scripts::GameScore::ScoreContainerHandlers;
    const bool isByTime = gameType == GameType::ScoreByTime;
    const auto order =
        isByTime ? Handlers::LeaderboardGameTimeScoreHandler() : Handlers::LeaderboardGameScoreHandler();
    const auto entry = LeaderboardEntry::Register(listKeys.at(size_t(gameType)), result.name,
                                                  isByTime ? result.time : result.score, order);

    // A score of 4 pays 10, 17 pays 17 and 45 pays 30.
    const int reward = std::clamp(result.score, leastReward, mostReward);
    PayReward(reward);

    co_await RealSeconds(panelDelay);
    constexpr auto club = Scenes::WaterClubLocation;
    if (isByTime)
        WinPanelFactory::CreateWinPanel(SnakeTimeLeaderboardWinPanel, club, reward, entry);
    else
        WinPanelFactory::CreateWinPanel(SnakeScoreLeaderboardWinPanel, club, reward, entry);
}

} // namespace ZudoZizo::Snake
