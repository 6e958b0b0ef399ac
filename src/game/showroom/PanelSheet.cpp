#include "game/showroom/PanelSheet.h"

#include "metagame/minigame_frame/frame/Reward.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"

namespace Showroom {

using namespace Game::Scripts::GameScore;
using namespace Game::WinPanelModule::Scripts;

COMPONENT(PanelSheet, Component)

constexpr int wonReward = 30, lostReward = 10;
constexpr int bestResult = 200;
const std::vector<std::string> names = {"Mira", "Lina", "Vera", "Anton", "Александра"};

static bool IsLost(const Engine::Class& type) { return type.shortName.ends_with("LosePanel"); }

/// Lists of its own, so that no game's real one is touched.
static ScoreService ScoresFor(const WinPanelBase& panel) {
    if (panel.Get<SnakeTimeLeaderboardWinPanel>())
        return ScoreService("Showroom_Time", ScoreContainerHandlers::LeaderboardGameTimeScoreHandler());
    return ScoreService("Showroom_Score", ScoreContainerHandlers::LeaderboardGameScoreHandler());
}

void PanelSheet::OnStarted() {
    for (const auto& factory : WinPanelFactory::Factories()) {
        const Engine::Class* type = &factory->WinPanelType();
        const Ref<Object> original =
            Resources::Load<Object>(dynamic_cast<const SimpleWinPanelFactory&>(*factory).Key());
        const Ref<Object> made = Copy(*tile, object);
        made->name = type->shortName;
        made->Find("Sign")->Get<Engine::Image>()->SetSprite(
            original->FindBelow("Sign")->Get<Engine::Image>()->sprite);
        made->Find("Frame")->Get<Engine::Image>()->SetSprite(
            original->FindBelow("Frame")->Get<Engine::Image>()->sprite);
        made->Find("Cup")->SetActive(bool(original->Get<LeaderboardWinPanel>()));
        made->Get<Engine::Button>()->onClick.Add(this, [this, type] { Show(*type); });
    }
}

void PanelSheet::Show(const Engine::Class& type) {
    const int reward = IsLost(type) ? lostReward : wonReward;
    Game::MiniGames::PayReward(reward);
    const Ref<WinPanelBase> panel = WinPanelFactory::CreateWinPanel(type, KOZ::Scenes::None, reward);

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
