#include "metagame/minigame_frame/scores/ScoreContainerHandlers.h"

namespace Game::Scripts::GameScore {

constexpr int leaderboardPlaces = 4; // the end panels have as many rows

void SimpleAddScoreHandler::HandleAddition(ScoreContainer& list, const Score& score) const {
    list.Scores.push_back(score);
}

void LeaderboardGameScoreHandler::HandleAddition(ScoreContainer& list, const Score& score) const {
    std::vector<Score>& scores = list.Scores;
    while (!scores.empty() && std::ssize(scores) >= places) scores.pop_back();
    scores.push_back(score);
    std::ranges::stable_sort(scores, comparison);
}

using Handler = ScoreContainerHandlers::Handler;

static bool IsHigher(const Score& a, const Score& b) { return a.Result > b.Result; }
static bool IsLower(const Score& a, const Score& b) { return a.Result < b.Result; }

Handler& ScoreContainerHandlers::SimpleAddScoreHandler() {
    static Handler handler = std::make_shared<GameScore::SimpleAddScoreHandler>();
    return handler;
}

Handler& ScoreContainerHandlers::LeaderboardGameScoreHandler() {
    static Handler handler =
        std::make_shared<GameScore::LeaderboardGameScoreHandler>(leaderboardPlaces, IsHigher);
    return handler;
}

Handler& ScoreContainerHandlers::LeaderboardGameTimeScoreHandler() {
    static Handler handler =
        std::make_shared<GameScore::LeaderboardGameScoreHandler>(leaderboardPlaces, IsLower);
    return handler;
}

} // namespace Game::Scripts::GameScore
