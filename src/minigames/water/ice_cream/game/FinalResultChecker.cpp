#include "minigames/water/ice_cream/game/FinalResultChecker.h"

#include "metagame/Names.h"
#include "metagame/minigame_frame/panels/WinPanelBase.h"

namespace IceCream {

COMPONENT(FinalResultChecker, Component)

constexpr int matchesForJoy = 2, matchesForFullReward = 3; // of six parts
constexpr int smallReward = 10, fullReward = 30;           // diamonds
constexpr float panelDelay = 2;                            // s

static int RewardFor(int matches) { return matches < matchesForFullReward ? smallReward : fullReward; }

void FinalResultChecker::Initialize(IGameStateAnnonciator& gameState) {
    gameState.gameFinished.Add(this, &FinalResultChecker::CompareResult);
}

void FinalResultChecker::CompareResult() {
    const int result = assemblyController->CompareResult();
    PayReward(RewardFor(result));
    if (result < matchesForJoy)
        clientController->Sad();
    else
        clientController->Joy();
    CallAfter(panelDelay, {this, [this, result] { ShowResults(result); }});
}

void FinalResultChecker::ShowResults(int numberCoincidences) {
    const int reward = RewardFor(numberCoincidences);
    const auto panel = WinPanelFactory::CreateWinPanel(IceCreamWinPanel, Scenes::WaterClubLocation, reward);
    if (reward < fullReward) panel->ShowOneStar();
}

} // namespace IceCream
