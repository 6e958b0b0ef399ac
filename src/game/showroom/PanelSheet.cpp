#include "game/showroom/PanelSheet.h"

#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/LeaderboardWinPanel.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"

namespace Showroom {

using namespace Game::Scripts::GameScore;
using namespace Game::WinPanelModule::Scripts;

COMPONENT(PanelSheet, Component)

constexpr int wonReward = 30, lostReward = 10;
constexpr int bestResult = 200;
const std::vector<std::string> names = {"Mira", "Lina", "Vera", "Anton", "Александра"};

static bool IsLost(const std::string& key) { return key.ends_with("Lose"); }

/// Lists of its own, so that no game's real one is touched.
static ScoreService ScoresFor(const WinPanelBase& panel) {
    if (panel.object->name == "SnakeTimeLeaderboardWinPanel")
        return ScoreService("Showroom_Time", ScoreContainerHandlers::LeaderboardGameTimeScoreHandler());
    return ScoreService("Showroom_Score", ScoreContainerHandlers::LeaderboardGameScoreHandler());
}

void PanelSheet::OnStarted() {
    for (const std::string& key : WinPanelFactory::Keys()) {
        const Ref<Object> original = Resources::Load<Object>(key);
        const Ref<Object> made = Copy(*tile, object);
        made->name = original->name;
        made->Find("Sign")->Get<Engine::Image>()->SetSprite(
            original->FindBelow("Sign")->Get<Engine::Image>()->sprite);
        made->Find("Frame")->Get<Engine::Image>()->SetSprite(
            original->FindBelow("Frame")->Get<Engine::Image>()->sprite);
        made->Find("Cup")->SetActive(bool(original->Get<LeaderboardWinPanel>()));
        made->Get<Engine::Button>()->onClick.Add(this, [this, key] { Show(key); });
    }
}

void PanelSheet::Show(const std::string& key) {
    const int reward = IsLost(key) ? lostReward : wonReward;
    Game::MiniGames::PayReward(reward);
    const Ref<WinPanelBase> panel = WinPanelFactory::CreateWinPanel(key, KOZ::Scenes::None, reward);

    if (const auto leaderboard = panel->Get<LeaderboardWinPanel>()) {
        const ScoreService scores = ScoresFor(*panel);
        const Score score(names[nextName++ % names.size()], Random::IntIncluding(1, bestResult));
        scores.RegisterScore(score);
        leaderboard->Initialize(scores, score);
    }

    Event<>& onContinue = panel->object->FindBelow("Continue")->Get<Engine::Button>()->onClick;
    onContinue.RemoveAll();
    onContinue.Add(this, [panel] { Destroy(panel->object); });
}

} // namespace Showroom
