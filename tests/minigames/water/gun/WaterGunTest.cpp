#include "Player.h"

#include "framework/audio/AudioController.h"
#include "metagame/minigame_frame/scores/ScoreService.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"

namespace Game::WaterClub::WaterGun::Scripts {
namespace {

constexpr const char* waterSound = "SFX_water_steam_loop";

using Engine::Diamonds, Engine::diamondsKey;
auto Results() { return ::Game::Scripts::GameScore::ScoreService(Game::scoreKey).ProvideScore(); }

struct Booth : Play {
    explicit Booth(Engine::Opening opening = {}) : Play(Poor(std::move(opening))) {}

    static Engine::Opening Poor(Engine::Opening opening) {
        opening.scene = "WaterGun";
        opening.store.push_back({diamondsKey, 0});
        return opening;
    }
    void AwaitStart() {
        ASSERT_TRUE(RunUntil([] { return Rules().IsEnabled(); }));
    }
    void AwaitEnd() {
        ASSERT_TRUE(RunUntil([] { return !Rules().IsEnabled(); }, 120));
    }
    /// A target that stands still where no level's targets pass; tells where its head is.
    Vec2 Put(TargetType type) {
        const auto target = World::Find<TargetsFactory>()->CreateTarget(type);
        target->Initialize(0, {0, 3.5f, 0}, &Rules());
        return HeadOf(*target);
    }
    void Squirt(Vec2 point) {
        Press(At(point));
        Run(0.1);
        Release();
    }
    std::string Shown() { return Get<Engine::Label>("/UI/Canvas/Safe/Score/Count").text; }
};

TEST(WaterGun, IsPlayedFromTheClubThroughAllLevelsAndBack) {
    Location::RealClub club(LocationType::WATER_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Splash/Entrance", "WaterGun"));
    const int before = Diamonds();
    size_t completed = 0;
    const auto levels = World::Find<Environment>()->levels;
    for (const auto& level : levels) level->OnCompleted.Add(level.Get(), [&] { ++completed; });
    Spray(club, Hand(club), 70);
    ASSERT_TRUE(club.RunUntil([] { return !Rules().IsEnabled(); }, 60));
    EXPECT_EQ(completed, levels.size() - 1); // the last one is endless
    EXPECT_GT(Rules().Score(), 30);
    ASSERT_EQ(Results().size(), 1u);
    EXPECT_EQ(Results()[0].Result, Rules().Score());
    EXPECT_EQ(Diamonds(), before + 30);
    club.Run(2);
    EXPECT_TRUE(DoubleRewardAndLeave(club, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(WaterGun, WhoOnlyWatchesIsPaidTheLeastEvenWithADamagedScoreList) {
    Booth game({.store = {{Game::scoreKey, R"({"Scores":[{"OwnerName":"Ana","Result":7},{"Own)"}}});
    game.AwaitStart();
    game.AwaitEnd();
    EXPECT_EQ(Diamonds(), 10);
    ASSERT_EQ(Results().size(), 2u);
    EXPECT_EQ(Results()[1].Result, 0);

    game.Squirt(game.Put(TargetType::Default));
    EXPECT_EQ(Rules().Score(), 0);
    game.Run(2);
    EXPECT_TRUE(DoubleRewardAndLeave(game, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 20);
}

TEST(WaterGun, BothDollsCheerTheEndAlsoStraightAfterAHit) {
    for (const bool hits : {false, true}) {
        SCOPED_TRACE(hits);
        Booth game;
        game.AwaitStart();
        ASSERT_TRUE(game.RunUntil([] { return Rules().Progress() < 0.05f; }, 60));
        if (hits)
            for (const auto type :
                 {TargetType::Default, TargetType::Bomb, TargetType::Bomb, TargetType::Bomb})
                game.Squirt(game.Put(type));
        game.AwaitEnd();
        game.Run(1.6);
        EXPECT_EQ(game.Get<Engine::WorldSkeleton>("/Doll").Playing(), "joy_1");
        EXPECT_EQ(game.Get<Engine::WorldSkeleton>("/Friend").Playing(), "joy_2");
    }
}

TEST(WaterGun, HitsMoveScoreAndBarWithinTheirLimits) {
    Booth game;
    game.AwaitStart();
    game.Squirt(game.Put(TargetType::Default));
    EXPECT_EQ(game.Shown(), "1"); // once, however long it is under the finger
    EXPECT_NEAR(Rules().Progress(), 0.995, 0.005);
    game.Squirt(game.Put(TargetType::Bomb));
    game.Squirt(game.Put(TargetType::Bomb));
    EXPECT_EQ(game.Shown(), "0");
    EXPECT_NEAR(Rules().Progress(), 0.895, 0.005);

    const auto texts = game["/UI/Canvas/Texts"].Children();
    ASSERT_EQ(texts.size(), 3u);
    EXPECT_EQ(texts[0]->Get<Engine::Label>()->text, "+1");
    EXPECT_NEAR(texts[2]->transform->Position().y, 3.5 + 4, 0.01);
    game.Run(1.4);
    game.Squirt(game.Put(TargetType::Bomb));
    EXPECT_EQ(game["/UI/Canvas/Texts"].Children().size(), 3u);
    EXPECT_EQ(texts[0]->Get<Engine::Label>()->text, "-1");
}

TEST(WaterGun, OneStepHitsFourTargetsAtMost) {
    Booth game;
    game.AwaitStart();
    Vec2 head;
    for (int count = 0; count < 5; ++count) head = game.Put(TargetType::Default);
    game.Press(At(head));
    game.RunUntil([] { return Rules().Score() > 0; });
    EXPECT_EQ(Rules().Score(), 4);
}

TEST(WaterGun, OnlyANewTouchSpraysAndTheStreamEndsAtTheFinger) {
    Booth game;
    const Vec2 head = game.Put(TargetType::Default), aside{-6, 2};
    Object& stream = game["/Gun/Fish/Stream"];
    game.Press(At(aside));
    game.AwaitStart();
    game.Run(0.1);
    EXPECT_GT(game["/Gun/Fish"].transform->LocalAngles().z, 30);
    game.Move(At(head));
    game.Run(0.1);
    EXPECT_FALSE(stream.IsActive());
    EXPECT_EQ(Rules().Score(), 0);
    game.Release();

    game.Press(At(aside));
    game.Frame();
    EXPECT_TRUE(stream.IsActive());
    EXPECT_LT(Distance(Vec2(stream.transform->ToWorld({0, 1, 0})), aside), 0.05);
    EXPECT_LT(Distance(Vec2(game["/Gun/Splash"].transform->Position()), aside), 0.05);
    game.Release();
    EXPECT_FALSE(stream.IsActive());
}

TEST(WaterGun, WhoMovesAlreadySpraysAsSoonAsTheOtherChildLeaves) {
    Booth game;
    game.AwaitStart();
    const Vec2 head = game.Put(TargetType::Default);
    game.Press(At({-6, 2}), 1);
    game.Press(At({6, 2}), 2);
    game.Move(At(head), 2);
    game.Run(0.1);
    EXPECT_EQ(Rules().Score(), 0);
    game.Release(1);
    game.Run(0.1);
    EXPECT_EQ(Rules().Score(), 1);
}

TEST(WaterGun, WhoOnlyWatchesIsShownATargetUntilSheTouches) {
    Booth game;
    game.AwaitStart();
    const auto hand = [] { return World::Find<KOZ_Tutorials::Finger>(); };
    game.Run(2.5);
    EXPECT_FALSE(hand());
    ASSERT_TRUE(game.RunUntil([&] { return bool(hand()); }, 3));
    for (int second = 0; second < 20; ++second) {
        game.Run(1);
        if (!hand()) continue; // no target is there
        const Vec2 at = hand()->transform->Position();
        EXPECT_TRUE(std::ranges::any_of(World::FindAll<Target>(), [&](const Ref<Target>& target) {
            return target->targetType != TargetType::Bomb && Distance(HeadOf(*target), at) < 0.2f;
        })) << second;
    }
    game.Squirt({0, 0});
    EXPECT_FALSE(hand());
    game.AwaitEnd();
    game.Frame();
    EXPECT_FALSE(hand());
}

TEST(WaterGun, WhoseFingerSpraysNothingSinceTheCountdownIsShownATargetHoweverSheMovesIt) {
    Booth game;
    const auto hand = [] { return World::Find<KOZ_Tutorials::Finger>(); };
    const auto wave = [&] { game.Move(At({-4, float(std::sin(game.Played() * 3)) * 2})); };
    game.Press(At({-4, 0}));
    game.AwaitStart();
    for (const double end = game.Played() + 8; !hand() && game.Played() < end;) wave();
    EXPECT_TRUE(hand());
    game.Release();
    game.Press(At({-4, 0}));
    for (const double end = game.Played() + 8; game.Played() < end;) {
        wave();
        ASSERT_FALSE(hand()) << "she has found out";
    }
}

TEST(WaterGun, TheFinaleAlwaysHasSomethingToHit) {
    const auto isWanted = [](const Ref<Target>& target) {
        return target->targetType == TargetType::Default && std::abs(HeadOf(*target).x) < rangeEdge;
    };
    for (int seed = 26; seed <= 35; ++seed) { // one of them draws bomb after bomb
        Booth game({.seed = seed});
        Rules().Initialize(*World::Find<UI>(), World::Find<Gun>(),
                           {World::Find<Environment>()->levels.back()});
        game.AwaitStart();
        for (int second = 0; second < 20; ++second) {
            game.Run(1);
            ASSERT_TRUE(
                game.RunUntil([&] { return std::ranges::any_of(World::FindAll<Target>(), isWanted); }, 2))
                << seed;
        }
    }
}

TEST(WaterGun, NoSpectatorHidesTheRangeNotEvenWhileSheCheers) {
    Booth game;
    game.AwaitStart();
    game.Squirt(game.Put(TargetType::Default));
    const auto edge = [&](const char* shelves) { return game[shelves].transform->Position().x; };
    const auto seen = [&](const char* doll) { return game.Get<Engine::WorldSkeleton>(doll).Bounds(); };
    for (int frame = 0; frame < 120; ++frame) {
        game.Frame();
        ASSERT_LT(seen("/Doll").Max().x, edge("/Range/Booth/LeftShelves")) << frame;
        ASSERT_GT(seen("/Friend").Min().x, edge("/Range/Booth/RightShelves")) << frame;
    }
}

TEST(WaterGun, AThumbThatComesMeanwhileDoesNotEndTheSpray) {
    Booth game;
    game.AwaitStart();
    game.Press(At({0, 0}));
    game.Move(At({-3, 2}));
    game.Run(0.6);
    game.Press(Vec2(25, 300), 2);
    game.Run(0.6);
    const Vec2 head = game.Put(TargetType::Default);
    game.Move(At(head));
    game.Run(0.1);
    EXPECT_TRUE(game["/Gun/Fish/Stream"].IsActive());
    EXPECT_EQ(Rules().Score(), 1);
}

TEST(WaterGun, LeavingInMidSprayPaysNothingAndEndsTheSound) {
    Booth game;
    game.AwaitStart();
    game.Press(At({0, 0}));
    EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying(waterSound));
    Engine::Keys::Press(Engine::Keys::back);
    ASSERT_TRUE(game.RunUntilScene("WaterClubLocation"));
    EXPECT_FALSE(KOZ::AudioController::IsSoundPlaying(waterSound));
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_TRUE(Results().empty());
}

TEST(WaterGun, ASingleLevelComesAgainAndAgain) {
    Booth game;
    const auto first = World::Find<Environment>()->levels.front();
    Rules().Initialize(*World::Find<UI>(), World::Find<Gun>(), {first});
    int completed = 0;
    first->OnCompleted.Add(first.Get(), [&] { ++completed; });
    Spray(game, Hand(game), 20);
    EXPECT_GE(completed, 2);
}

} // namespace
} // namespace Game::WaterClub::WaterGun::Scripts
