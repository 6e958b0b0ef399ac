#pragma once

#include "metagame/minigame_frame/scores/Score.h"

namespace Game::Scripts::GameScore {

/// Decides how a new score enters a list.
class ScoreContainerHandler {
public:
    virtual ~ScoreContainerHandler() = default;
    virtual void HandleAddition(ScoreContainer& list, const Score& score) const = 0;
};

/// Keeps all, in the order of their arrival.
class SimpleAddScoreHandler : public ScoreContainerHandler {
public:
    void HandleAddition(ScoreContainer& list, const Score& score) const override;
};

/// Keeps the best few. The new score always gets a place, so that a child always finds herself on the list;
/// of equal ones the older stands higher.
class LeaderboardGameScoreHandler : public ScoreContainerHandler {
public:
    /// True when the first is the better one.
    using Comparison = std::function<bool(const Score&, const Score&)>;

    LeaderboardGameScoreHandler(int places, Comparison comparison)
        : places(places), comparison(std::move(comparison)) {}
    void HandleAddition(ScoreContainer& list, const Score& score) const override;

private:
    int places;
    Comparison comparison;
};

/// The handlers that all games share.
struct ScoreContainerHandlers {
    using Handler = std::shared_ptr<const ScoreContainerHandler>;

    static Handler& SimpleAddScoreHandler();
    /// Four places, the highest result first.
    static Handler& LeaderboardGameScoreHandler();
    /// Four places, the shortest time first.
    static Handler& LeaderboardGameTimeScoreHandler();
};

} // namespace Game::Scripts::GameScore
