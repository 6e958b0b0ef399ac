#pragma once

#include "metagame/minigame_frame/scores/ScoreContainerHandlers.h"

namespace Game::Scripts::GameScore {

/// One game's list of scores on the device. It holds nothing itself, so it can be copied freely.
///
///     ScoreService scores{"Bowling_Score", ScoreContainerHandlers::LeaderboardGameScoreHandler()};
///     scores.RegisterScore(Score(dollName, pins));
class ScoreService {
public:
    /// `key`: what the list is saved under; never change it. Without a handler all scores are kept.
    explicit ScoreService(std::string key, ScoreContainerHandlers::Handler handler = nullptr);

    /// Empty when nothing is saved. Of a damaged list the whole scores are left.
    ScoreContainer ProvideScoreContainer() const;
    std::vector<Score> ProvideScore() const { return ProvideScoreContainer().Scores; }
    /// It is on the device when this returns.
    void RegisterScore(const Score& score) const;

private:
    std::string key;
    ScoreContainerHandlers::Handler scoreContainerHandler;
};

} // namespace Game::Scripts::GameScore
