#include "minigames/water/volleyball/match/Score.h"

#include "engine/tween/LookTween.h"
#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"

namespace Game::WaterClub::Volleyball::Scripts {

using namespace WinPanelModule::Scripts;

COMPONENT(Score, Component)
COMPONENT(VictoryChecker, Component)

constexpr float scoreFade = 1;                 // s in, and as many out
constexpr int winReward = 30, loseReward = 10; // diamonds

namespace {

template <class Panel> void EndMatch(int reward) {
    MiniGames::PayReward(reward);
    WinPanelFactory::CreateWinPanel<Panel>(KOZ::Scenes::WaterClubLocation, reward);
}

} // namespace

void Score::AddPointsTo(VolleyballEntities goalCreator) {
    Engine::LookTween::Fade(canvasGroup, 1, scoreFade).BackAndForth(2);
    if (goalCreator == VolleyballEntities::Player) playerScoreText->SetText(Text(++playerScore));
    if (goalCreator == VolleyballEntities::Enemy) enemyScoreText->SetText(Text(++enemyScore));
}

bool VictoryChecker::TryToCheckWinner(VolleyballEntities goalCreator) {
    score->AddPointsTo(goalCreator);
    if (score->PlayerScore() == scoreForComplete)
        EndMatch<VolleyballWinPanel>(winReward);
    else if (score->EnemyScore() == scoreForComplete)
        EndMatch<VolleyballLosePanel>(loseReward);
    else
        return false;
    return true;
}

} // namespace Game::WaterClub::Volleyball::Scripts
