#pragma once

#include "metagame/minigame_frame/scores/ScoreService.h"

namespace Game::Scripts::GameScore {

/// A new result and the list that it has entered: what a leaderboard panel shows.
struct LeaderboardEntry {
    ScoreService list;
    Score score;

    /// Saves the result in the list of that key, which keeps the highest four unless `handler` is another.
    static LeaderboardEntry
    Register(std::string key, std::string ownerName, int result,
             ScoreContainerHandlers::Handler handler = ScoreContainerHandlers::LeaderboardGameScoreHandler());
};

} // namespace Game::Scripts::GameScore
