#include "minigames/water/volleyball/match/Score.h"

#include "metagame/Names.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(Score, Component)
COMPONENT(VictoryChecker, Component)

constexpr float scoreFade = 1;                 // s in, and as many out
constexpr int winReward = 30, loseReward = 10; // diamonds

void Score::AddPointsTo(VolleyballEntities goalCreator) {
    // so that it can be read nearly all the time
    LookTween::Fade(canvasGroup, 1, scoreFade).BackAndForth(2).Ease(Engine::Ease::OutExpo);
    if (goalCreator == VolleyballEntities::Player) playerScoreText->SetText(Text(++playerScore));
    if (goalCreator == VolleyballEntities::Enemy) enemyScoreText->SetText(Text(++enemyScore));
}

void VictoryChecker::PayForLastPoint(VolleyballEntities goalCreator) const {
    const bool isHers = goalCreator == VolleyballEntities::Player;
    const int before = isHers ? score->PlayerScore() : score->EnemyScore();
    if (before + 1 == scoreForComplete) PayReward(isHers ? winReward : loseReward);
}

bool VictoryChecker::TryToCheckWinner(VolleyballEntities goalCreator) {
    constexpr auto club = Scenes::WaterClubLocation;
    score->AddPointsTo(goalCreator);
    if (score->PlayerScore() == scoreForComplete) {
        onWin.Raise();
        WinPanelFactory::CreateWinPanel(VolleyballWinPanel, club, winReward);
    } else if (score->EnemyScore() == scoreForComplete) {
        WinPanelFactory::CreateWinPanel(VolleyballLosePanel, club, loseReward);
    } else {
        return false;
    }
    return true;
}

} // namespace Game::WaterClub::Volleyball::Scripts
