#include "Play.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "foundation/economy/Resource.h"
#include "framework/scenes/SceneLoader.h"
#include "metagame/minigame_frame/panels/LeaderboardWinPanel.h"
#include "metagame/minigame_frame/panels/WinPanelFactory.h"

#include <set>

using namespace Game::WinPanelModule::Scripts;
using Game::Scripts::GameScore::Score;
using Game::Scripts::GameScore::ScoreContainerHandlers;
using Game::Scripts::GameScore::ScoreService;
using KOZ::Scenes;
namespace Preferences = Engine::Preferences;

namespace {

constexpr int owned = 100;                  // diamonds before the game
constexpr double lastLook = 1.5;            // s, where a single goal or point decides the game
constexpr double untilOffer = 3 + lastLook; // s until the reward can be taken
constexpr double untilCard = 5.3;           // s from there until the card stands
constexpr double untilListed = 2.5;

struct EndPanel : testing::Test {
    Engine::Play game{R"({ "Camera": { "Camera": {} } })"};
    Ref<WinPanelBase> panel;
    ScoreService scores{"Scores", ScoreContainerHandlers::LeaderboardGameScoreHandler()};

    EndPanel() { Preferences::DeleteAll(); }

    /// As games do it.
    void End(std::string_view key, int reward) {
        if (panel) DestroyNow(panel->object);
        GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)
            ->SetCount(owned + reward);
        panel = WinPanelFactory::CreateWinPanel(key, Scenes::Map, reward);
    }
    void EndWith(std::string_view key, const Score& score) {
        scores.RegisterScore(score);
        End(key, 0);
        panel->Get<LeaderboardWinPanel>()->Initialize(scores, score);
    }

    Object& Part(std::string_view path) { return *panel->object->Find(path); }
    std::string Words(std::string_view path) { return Part(path).Get<Engine::Label>()->text; }
    float Scale(std::string_view path) { return Part(path).transform->Scale().x; }
    Object& Doubling() { return Part("Reward/Panel/Offer/Multiplier/Button"); }
    Object& Treasure() { return Part("Reward/Panel/Treasure"); }
    static int Saved() { return Preferences::GetInt("ResourceCount-Diamonds"); }

    /// "Mira: 30", with a star when it is lit.
    std::vector<std::string> Rows() {
        std::vector<std::string> rows;
        for (const char* row : {"Board/Row1", "Board/Row2", "Board/Row3", "Board/Row4"})
            rows.push_back(Text(Words(Text(row, "/Name")), " ", Words(Text(row, "/Result")),
                                Part(Text(row, "/Light")).IsActive() ? " *" : ""));
        return rows;
    }
};

} // namespace

TEST_F(EndPanel, EachOnePlaysToItsEndWithItsGamesSign) {
    std::set<const Engine::Sprite*> signs;
    std::set<std::string> games; ///< their folders
    int best = 0;
    for (const std::string& key : WinPanelFactory::Keys()) {
        SCOPED_TRACE(key);
        End(key, 10);
        if (const auto leaderboard = panel->Get<LeaderboardWinPanel>()) {
            const Score score("Mira", ++best);
            scores.RegisterScore(score);
            leaderboard->Initialize(scores, score);
            game.Run(untilListed);
        }
        game.Run(untilOffer);
        game.Tap(Doubling());
        game.Run(untilCard);
        EXPECT_EQ(Scale("Card"), 1);
        EXPECT_EQ(Words("Reward/Counter/Label"), "120");
        game.Run(2); // the feast
        signs.insert(Part("Card/Medal/Sign").Get<Engine::Image>()->sprite.Get());
        games.insert(key.substr(0, key.find('/')));
    }
    EXPECT_GE(signs.size(), games.size()) << "two games share a sign";
    EXPECT_FALSE(signs.contains(nullptr));
    EXPECT_EQ(Log::Counted().warnings + Log::Counted().errors, 0);
}

TEST_F(EndPanel, WhatDecidedTheGameIsSeenBeforeThePanelCoversIt) {
    const auto isSeen = [&] {
        return Part("Backdrop").IsActive() || Part("Reward/Counter").IsActive() ||
               Part("Reward/Panel").IsActive();
    };
    for (const std::string_view key : {std::string_view(SoccerWinPanel), std::string_view(SoccerLosePanel),
                                       TennisWinPanel, TennisLosePanel}) {
        SCOPED_TRACE(key);
        End(key, 10);
        EXPECT_FALSE(isSeen());
        game.Run(lastLook);
        EXPECT_FALSE(isSeen());
        game.Run(0.1);
        EXPECT_TRUE(Part("Backdrop").IsActive() && Part("Reward/Counter").IsActive() &&
                    Part("Reward/Panel").IsActive());
    }
    End(IceCreamWinPanel, 10);
    game.Run(0.1);
    EXPECT_TRUE(isSeen()) << "she has served it herself, and it waits for nothing";
}

TEST_F(EndPanel, DoublesOnceWhateverIsTapped) {
    for (const bool byTreasure : {false, true}) {
        End(SoccerWinPanel, 30);
        game.Run(untilOffer);
        EXPECT_EQ(Words("Reward/Counter/Label"), "100");
        EXPECT_EQ(Words("Reward/Panel/Offer/Multiplier/Button/Number"), "+30");
        game.Run(20);
        EXPECT_EQ(Scale("Card"), 0) << "it waits for the child";
        EXPECT_EQ(Saved(), 130);

        game.Tap(byTreasure ? Treasure() : Doubling());
        EXPECT_EQ(Saved(), 160) << "before anything flies";
        game.Tap(Doubling());
        game.Tap(Treasure());
        game.Run(untilCard);
        EXPECT_EQ(Saved(), 160);
        EXPECT_EQ(Words("Reward/Panel/Plate/Mask/Number"), "60");
        EXPECT_EQ(Words("Reward/Counter/Label"), "160");
    }
}

TEST_F(EndPanel, WhoHesitatesIsShownWhereToTap) {
    End(SoccerWinPanel, 30);
    const Object& hand = Part("Reward/Panel/Offer/Finger");
    game.Run(untilOffer);
    EXPECT_FALSE(hand.IsShown());
    game.Run(3);
    ASSERT_TRUE(hand.IsShown());
    game.Tap(hand);
    EXPECT_EQ(Saved(), 160);
}

TEST_F(EndPanel, WhoHesitatesAtTheEndIsShownTheWayOn) {
    End(ColorMixWinPanel, 0);
    const Object& hand = Part("Card/WayOn/Finger");
    game.Run(4);
    EXPECT_FALSE(hand.transform->Scale().x > 0);
    game.Run(4);
    EXPECT_GT(hand.transform->Scale().x, 0.4f);
    game.Tap(hand);
    EXPECT_TRUE(KOZ::SceneLoader::IsLoadingLevel());
}

TEST_F(EndPanel, ButtonsThatAreNotSeenYetTakeNoTaps) {
    EndWith(HoopsScoreWinPanel, Score("Mira", 5));
    panel->SetReward(owned);
    for (int round = 0; round < 8; ++round) // through the list, and into the fade
        for (float part = 0.1f; part < 0.95f; part += 0.08f)
            game.Tap(Vec2(Engine::Camera::Main()->ViewportToScreen({0.5f, part, 0})));
    EXPECT_EQ(Saved(), owned);
    EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
}

TEST_F(EndPanel, AnEarlyTapSkipsTheRestOfTheShow) {
    End(TennisLosePanel, 10);
    game.Run(lastLook + 2); // the button is still growing
    game.Tap(Doubling());
    EXPECT_EQ(Doubling().transform->Scale().x, 1);
    game.Run(untilCard);
    EXPECT_FALSE(Part("Reward/Burst").Get<Engine::Particles>()->IsPlaying());
    EXPECT_EQ(Words("Reward/Counter/Label"), "120");
    EXPECT_EQ(Scale("Card"), 1);
}

TEST(DiamondsAccrualEffect, CutsOffPartsOfDiamondsAndNeverOverflows) {
    constexpr int most = std::numeric_limits<int>::max();
    for (const auto [before, after] : {std::pair{125, 137}, std::pair{most - 3, most}}) {
        Engine::Play game(R"({ "UI": { "Canvas": {}, "children": {
            "Reward": { "template": "EndPanel/Reward", "DiamondsAccrualEffect": { "multiplier": 1.5 } } } } })");
        const auto diamonds =
            GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
        diamonds->SetCount(before);
        auto& effect = game.Get<DiamondsAccrualEffect>("Reward");
        effect.Initialize(25);
        effect.Execute();
        effect.OnContinueButtonPressed();
        game.Run(1);
        EXPECT_EQ(effect.object->Find("Panel/Plate/Mask/Number")->Get<Engine::Label>()->text, "37");
        EXPECT_EQ(diamonds->Count(), after);
    }
}

TEST_F(EndPanel, TheButtonCallsLongerOnlyTheFirstTwoTimes) {
    for (int shows = 0; const int beats : {6, 6, 3}) {
        End(IceCreamWinPanel, 30);
        int seen = 0;
        bool wasLarge = false;
        for (int frame = 0; frame < 6 * 60; ++frame) {
            game.Frame();
            const bool isLarge = Scale("Reward/Panel/Offer/Multiplier") > 1.1f;
            seen += isLarge && !wasLarge;
            wasLarge = isLarge;
        }
        EXPECT_EQ(seen, beats);
        EXPECT_EQ(Preferences::GetInt("DiamondsAccrualEffect_shows"), ++shows);
    }
}

TEST_F(EndPanel, WithoutARewardTheCardComesAtOnceAndLeadsBack) {
    End(ColorMixWinPanel, 0);
    game.Run(0.7);
    EXPECT_FALSE(Part("Reward/Panel").IsActive());
    EXPECT_EQ(Words("Reward/Counter/Label"), "100");
    const Vec2 button = Engine::Spot(Part("Card/WayOn/Continue")).screen;
    game.Press(button, 1);
    game.Press(button, 2);
    game.Release(1);
    game.Release(2);
    game.Tap(button);
    game.Run(5);
    EXPECT_EQ(Log::Counted().errors, 0) << "it asks for the scene once";
    EXPECT_EQ(KOZ::SceneLoader::GetCurrentScene(), Scenes::Map);
    EXPECT_FALSE(panel);
    EXPECT_EQ(Saved(), owned);
}

TEST_F(EndPanel, LeaderboardsLightTheNewScore) {
    using Lines = std::vector<std::string>;
    EndWith(StackJumpWinPanel, Score("Mira", 30));
    game.Run(untilListed);
    EXPECT_EQ(Rows(), (Lines{"Mira: 30 *", "-----: --", "-----: --", "-----: --"}));
    EXPECT_TRUE(Part("Board/NewRecord").IsActive());

    for (const int result : {50, 40, 30}) scores.RegisterScore(Score("Lina", result));
    EndWith(StackJumpWinPanel, Score("Mira", 30));
    game.Run(untilListed);
    EXPECT_EQ(Rows(), (Lines{"Lina: 50", "Lina: 40", "Mira: 30", "Mira: 30 *"}));
    EXPECT_FALSE(Part("Board/NewRecord").IsActive());
}

TEST_F(EndPanel, ALeaderboardIsWholeAlsoOnANearlySquareScreen) {
    for (const auto& [width, height] : {std::pair(1024, 768), {1088, 906}, {900, 900}}) {
        Engine::Screen::Resize(width, height);
        EndWith(StackJumpWinPanel, Score("Mira", 30));
        game.Run(untilListed + 2);
        const auto edges = [](const Object& thing) {
            const auto corners = thing.Get<Engine::Rectangle>()->WorldCorners();
            return std::pair(corners[0].x, corners[2].x);
        };
        EXPECT_GE(edges(Part("Card/Medal/Frame")).first, edges(*panel->object).first) << width;
        EXPECT_LE(edges(Part("Board")).second, edges(*panel->object).second) << width;
    }
    Engine::Screen::Resize(1280, 720);
}

TEST_F(EndPanel, ALeaderboardWithoutAListStillLeadsOn) {
    End(WaterGunWinPanel, 0);
    game.Run(untilListed + 0.5);
    EXPECT_EQ(Rows(), std::vector<std::string>(4, "-----: --"));
    EXPECT_EQ(Scale("Card"), 1);
}

TEST_F(EndPanel, AClearedRowIsPaleAndEmpty) {
    EndWith(StackJumpWinPanel, Score("Mira", 30));
    game.Run(untilListed);
    Part("Board/Row2").Get<ScoreContainer>()->AsClear();
    EXPECT_EQ(Rows()[1], " ");
    EXPECT_EQ(Part("Board/Row2/Back").Get<Engine::Image>()->color.a, 0.5f);
    EXPECT_FALSE(Part("Board/Row2/Cup").IsActive() || Part("Board/Row2/Place").IsActive());
}

TEST_F(EndPanel, TimesAreMinutesAndSeconds) {
    for (const int seconds : {59, 600, 3725}) scores.RegisterScore(Score("Lina", seconds));
    EndWith(SnakeTimeLeaderboardWinPanel, Score("Mira", 75));
    game.Run(untilListed);
    EXPECT_EQ(Rows(),
              (std::vector<std::string>{"Lina: 02:05", "Lina: 10:00", "Mira: 01:15 *", "Lina: 00:59"}));
}

TEST_F(EndPanel, NoneIsMadeWithoutATemplate) {
    EXPECT_THROW(WinPanelFactory::CreateWinPanel("Soccer/Nothing", Scenes::Map, 5), std::runtime_error);
}

TEST(SequenceOperator, RunsStepsByOrderAndEqualOnesAsListed) {
    Engine::Play game(
        R"({ "Show": { "SequenceOperator": { "steps": ["Last", "Second", "Plain", "Third", "First"] }, "children": {
        "First":  { "AppearanceSequenceOperation": { "order": 1 } },
        "Third":  { "AppearanceSequenceOperation": {} },
        "Second": { "AppearanceSequenceOperation": {} },
        "Plain":  {},
        "Last":   { "AppearanceSequenceOperation": { "order": 3 } } } } })");
    for (const char* next : {"First", "Second", "Third", "Last"}) {
        EXPECT_EQ(game[next].transform->Scale().x, 0) << next;
        game.Run(0.25);
        EXPECT_GT(game[next].transform->Scale().x, 0) << next;
        game.Run(0.25);
    }
}
