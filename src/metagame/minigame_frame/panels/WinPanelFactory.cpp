#include "metagame/minigame_frame/panels/WinPanelFactory.h"
#include "foundation/AssetsKeys.h"

namespace Game::WinPanelModule::Scripts {

/// Also makes the class known to templates, so that a panel needs no line in another list.
template <class Panel> static std::shared_ptr<const IWinPanelFactory> Row(std::string key) {
    using Base =
        std::conditional_t<std::derived_from<Panel, LeaderboardWinPanel>, LeaderboardWinPanel, WinPanelBase>;
    Engine::Class::Register<Panel, Base>({});
    return std::make_shared<SimpleWinPanelFactory>(Engine::Class::Of<Panel>(), std::move(key));
}

const WinPanelFactory::List& WinPanelFactory::Factories() {
    namespace AssetsKeys = Game::Scripts::AssetsManagement::AssetsKeys;
    static const List factories = {
        Row<StackJumpWinPanel>(Text("StackJump/", AssetsKeys::STACK_JUMP_WIN_PANEL)),
        Row<SoccerWinPanel>(Text("Soccer/", AssetsKeys::SOCCER_WIN_PANEL)),
        Row<SoccerLosePanel>(Text("Soccer/", AssetsKeys::SOCCER_LOSE_PANEL)),
        Row<TennisWinPanel>("Tennis/WIN PANEL-TennisWin"),
        Row<TennisLosePanel>("Tennis/WIN PANEL-TennisLose"),
        Row<BowlingLosePanel>("Bowling/WIN PANEL-BowlingLose"),
        Row<BowlingLeaderboardWinPanel>("Bowling/WIN PANEL-BowlingWinLeaderboard"),
        Row<GymnasticsWinPanel>("Gymnastics/WIN PANEL-GymnasticsWin"),
        Row<HoopsScoreWinPanel>("Hoops/WIN PANEL-HoopsScoreWinPanel"),
        Row<VolleyballWinPanel>("Volleyball/WIN PANEL-VolleyballWin"),
        Row<VolleyballLosePanel>("Volleyball/WIN PANEL-VolleyballLose"),
        Row<WaterSlideWinPanel>("WaterSlide/WIN PANEL-WaterSlideWin"),
        Row<WaterSlideLosePanel>("WaterSlide/WIN PANEL-WaterSlideLose"),
        Row<IceCreamWinPanel>("IceCream/WIN PANEL-IceCreamWin"),
        Row<WaterGunWinPanel>("WaterGun/WIN PANEL-WaterGunWin"),
        Row<SnakeScoreLeaderboardWinPanel>("Snake/WIN PANEL-SnakeScoreWin"),
        Row<SnakeTimeLeaderboardWinPanel>("Snake/WIN PANEL-SnakeTimeScoreWin"),
        Row<SnakeLosePanel>("Snake/WIN PANEL-SnakeLose"),
        Row<ConnectPairWinPanel>("ConnectPair/WIN PANEL-ConnectPairWin"),
        Row<DanceBattleWinPanel>("DanceBattle/WIN PANEL-DanceBattleWin"),
        Row<DanceBattleLosePanel>("DanceBattle/WIN PANEL-DanceBattleLose"),
        Row<DjGameWinPanel>("DjGame/WIN PANEL-DjGameWin"),
        Row<MusicVideoWinPanel>("MusicVideo/WIN PANEL-MusicVideoWin"),
        Row<FindTheDollWinPanel>("FindTheDoll/WIN PANEL-FindTheDollWin"),
        Row<FindTheDollLosePanel>("FindTheDoll/WIN PANEL-FindTheDollLose"),
        Row<FreePaintingWinPanel>("FreePainting/WIN PANEL-FreePaintingWin"),
        Row<ColorMixWinPanel>("ColorMix/WIN PANEL-ColorMixWin"),
        Row<ColorMixLeaderboardWinPanel>("ColorMix/WIN PANEL-ColorMixLeaderboardWinPanel"),
        Row<ColorsInOrderWinPanel>("ColorsInOrder/WIN PANEL-ColorsInOrderWin"),
        Row<NumberPaintingWinPanel>("NumbersPainting/WIN PANEL-NumberPaintingWin"),
        Row<ScrapbookingWinPanel>("Scrapbooking/WIN PANEL-ScrapbookingWin"),
    };
    return factories;
}

void RegisterWinPanelFactory() { WinPanelFactory::Factories(); }

Ref<WinPanelBase> WinPanelFactory::CreateWinPanel(const Engine::Class& type, KOZ::Scenes nextScene,
                                                  int reward) {
    for (const auto& factory : Factories()) {
        if (&factory->WinPanelType() != &type) continue;
        const Ref<WinPanelBase> panel = factory->CreateWinPanel()->Get<WinPanelBase>();
        panel->SetSceneSwitchToContinueButton(nextScene);
        panel->SetReward(reward);
        return panel;
    }
    throw std::invalid_argument(Text("no factory makes the end panel ", type.name));
}

Ref<Object> SimpleWinPanelFactory::CreateWinPanel() const {
    const Ref<Object> original = Resources::Load<Object>(key);
    if (!original) throw std::runtime_error(Text("no template \"", key, "\""));
    return Copy(*original);
}

} // namespace Game::WinPanelModule::Scripts
