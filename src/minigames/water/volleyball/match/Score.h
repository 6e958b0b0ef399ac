#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Veil.h"
#include "minigames/water/volleyball/ball/Ball.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// The points of both sides. They show for a moment after each point.
class Score : public Component {
public:
    void AddPointsTo(VolleyballEntities goalCreator);
    int PlayerScore() const { return playerScore; }
    int EnemyScore() const { return enemyScore; }

private:
    Ref<Engine::Group> canvasGroup;
    Ref<Engine::Label> playerScoreText, enemyScoreText;
    int playerScore = 0, enemyScore = 0;
    FIELDS(canvasGroup, playerScoreText, enemyScoreText)
};

/// Counts the points, and ends the match.
class VictoryChecker : public Component {
public:
    Event<> onWin; ///< the player has won; for the scenery

    void Initialize(Ref<Score> shown) { score = shown; }
    /// Pays when this point will be the last. It comes before the cheering, during which she may leave.
    void PayForLastPoint(VolleyballEntities goalCreator) const;
    /// Counts it. True when it was the last: the end panel is open.
    bool TryToCheckWinner(VolleyballEntities goalCreator);

private:
    int scoreForComplete = 3;
    Ref<Score> score;
    FIELDS(scoreForComplete, onWin)
};

} // namespace Game::WaterClub::Volleyball::Scripts
