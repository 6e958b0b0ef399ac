#include "metagame/minigame_frame/scores/LeaderboardEntry.h"

namespace Game::Scripts::GameScore {

LeaderboardEntry LeaderboardEntry::Register(std::string key, std::string ownerName, int result,
                                            ScoreContainerHandlers::Handler handler) {
    LeaderboardEntry entry{ScoreService(std::move(key), std::move(handler)),
                           Score(std::move(ownerName), result)};
    entry.list.RegisterScore(entry.score);
    return entry;
}

} // namespace Game::Scripts::GameScore
