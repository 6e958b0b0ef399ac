#include "Court.h"
#include "EndPanel.h"
#include "RealClub.h"
#include "framework/scenes/SceneLoader.h"

using namespace Engine;
using namespace Game::Tennis;

namespace {

constexpr float aside = 12; // no ball of the opponent's comes here

void TakeRewardAndLeave(Court& game, int reward) {
    game.Run(untilTreasure);
    EXPECT_EQ(Diamonds(), reward);
    EXPECT_TRUE(game.IsBallAway()) << "no further serve";
    EXPECT_TRUE(OpenTreasureAndLeave(game, "SportClubLocation"));
    EXPECT_EQ(Diamonds(), 2 * reward);
}

void ServeOnce(Court& game) {
    ASSERT_TRUE(game.RunUntil([&] { return game.IsHerServe(); }));
    game.Drag("/Player", "/Ball");
}

} // namespace

TEST(Tennis, WhoSwingsAcrossTheTableLearnsItAndWins) {
    Court game;
    const auto& lesson = game.Get<Game::Tutorial::TutorialBase>("/Match");
    game.Run(10);
    EXPECT_TRUE(lesson.InStep() && game.IsHerServe()) << "she is waited for";

    ASSERT_TRUE(game.PlayMatch(Hand(game), [&] { return game.Swing(); }));
    EXPECT_TRUE(lesson.IsComplete());
    ASSERT_EQ(game.Points("Player"), 7);
    TakeRewardAndLeave(game, 30);
}

TEST(Tennis, WhoOnlyTapsIsShownHowToServe) {
    Play game({.scene = "Tennis", .store = {{"TennisTutorial", 1}}});
    const CourtPlayer player(game);
    ASSERT_TRUE(game.RunUntil([&] { return player.IsHerServe(); }));
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Wanted");
    for (int taps = 0; taps < 8; ++taps) {
        game.TapLong("/Player", 0.3);
        game.Run(0.8);
    }
    EXPECT_TRUE(hint.Shown().to);
    game.Drag("/Player", "/Ball");
    EXPECT_FALSE(hint.Shown().point);
}

TEST(Tennis, WhoOnlyDoesWhatTheHandShowsWinsAndNeverWaitsLongForIt) {
    for (const int seed : {1, 2, 3}) {
        Play game({.scene = "Tennis", .store = {{"TennisTutorial", 1}}, .seed = seed});
        CourtPlayer player(game);
        player.AwaitPlay();
        const auto& way = game.Get<Game::Tutorial::IdleHint>("/Wanted").Shown();
        Hand hand = Hand::Clumsy(game, seed);
        while (!player.IsOver()) {
            ASSERT_TRUE(game.RunUntil([&] { return player.IsOver() || way.to; }, 12)) << seed;
            if (way.to) hand.Drag(player.Over(way.point->Position().x), player.Over(way.to->Position().x));
        }
        EXPECT_EQ(player.Points("Player"), 7) << seed;
    }
}

TEST(Tennis, NoHandDisturbsWhoPlaysByHerself) {
    Court game;
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Wanted");
    game.PlayMatch(Hand(game), [&] {
        EXPECT_FALSE(hint.Shown().point);
        return game.Swing();
    });
}

TEST(Tennis, WhoOnlyServesLosesAndIsComfortedWhileTheServeChangesSides) {
    Court game;
    std::string servers;
    auto& spawner = game.Get<TennisBallSpawner>("/Match");
    spawner.BallInPosition.Add(&spawner, [&] { servers += game.IsHerServe() ? 'P' : 'B'; });
    ASSERT_TRUE(game.PlayMatch(Hand(game), [&] { return game.IsHerServe() ? game.Arrival() : aside; }));
    EXPECT_EQ(servers.substr(0, 7), "PPBBPPB"); // more when a return has flown out
    EXPECT_EQ(game.Points("Bot"), 7);
    TakeRewardAndLeave(game, 10);
}

TEST(Tennis, ARacketHeldStillInTheBallsWayLosesNoPoint) {
    Court game;
    std::string hits;
    Connections links;
    RacketBase::BallHit.Add(&links, [&](bool isPlayer) { hits += isPlayer ? 'P' : 'B'; });
    Hand hand(game);
    game.Steer(hand, [&] { return game.Arrival(); }, [&] { return hits.size() == 10; });
    EXPECT_NE(hits.find("BPBP"), std::string::npos) << hits;
    EXPECT_EQ(game.Points("Bot"), 0);
    EXPECT_EQ(game.Get<Image>("/Scores/Bot/Light").IsShown(), hits.back() == 'B');
    EXPECT_EQ(game.Get<Image>("/Scores/Player/Light").IsShown(), hits.back() == 'P');
}

TEST(Tennis, HerRacketStaysWithinReachLeansAndStopsWithTheFinger) {
    Court game;
    game.Press({1279, 700});
    game.Run(2);
    EXPECT_LT(Distance(game.At("/Player"), Vec3(13, 5, 17.1f)), 0.01f);
    const Transform& racket = *game["/Player"].transform;
    EXPECT_GT(racket.Up().x, 0.6f);
    EXPECT_LT(racket.Forward().x, -0.2f);
    game.Release();

    ServeOnce(game);
    game.Press({640, 700});
    game.Run(0.6);
    EXPECT_NEAR(game.At("/Player").z, 20, 0.01f);
    game.Move({0, 0});
    game.Run(0.05);
    game.Release();
    const Vec3 left = game.At("/Player");
    game.Run(0.3);
    EXPECT_EQ(game.At("/Player"), left);
}

TEST(Tennis, ASweepAcrossTheWaitingBallServesItFromALittleAboveAndBelowToo) {
    for (const float above : {-100.f, 0.f, 100.f}) {
        Court game;
        ServeOnce(game);
        const Vec2 ball = Camera::Main()->WorldToScreen(game.At("/PlayersServe"));
        const auto sweepFrom = [&](float x) { return ball + Vec2(x, above); };
        game.Press(sweepFrom(500));
        ASSERT_TRUE(game.RunUntil([&] { return game.IsHerServe(); })); // for the second time
        for (float x = 500; x >= 0; x -= 10) {
            game.Move(sweepFrom(x));
            game.Frame();
        }
        EXPECT_FALSE(game.IsHerServe()) << above;
    }
}

TEST(Tennis, EachHitIsSeenAndItsBallNotHiddenBehindTheRacket) {
    Court game;
    std::string hits;
    Connections links;
    RacketBase::BallHit.Add(&links, [&](bool isPlayer) { hits += isPlayer ? 'P' : 'B'; });
    const Transform& leather = *game["/Ball/Leather"].transform;
    const auto lean = [&] { // of her racket, which must get thin enough to show what is behind it
        return std::abs(game["/Player/Picture"].transform->LocalAngles().x - 20);
    };
    float drawnBack = 0;
    Hand hand(game);
    game.Steer(
        hand,
        [&] {
            if (hits == "PB") drawnBack = std::max(drawnBack, lean());
            return game.Swing();
        },
        [&] { return hits == "PBP"; });
    EXPECT_GT(drawnBack, 45);
    game.Run(0.1);
    EXPECT_GT(lean(), 45);
    EXPECT_NE(leather.Scale(), Vec3(1, 1, 1));
    EXPECT_GT(game.Get<Particles>("/Ball/Sparks").Count(), 0);
    game.Run(0.6);
    EXPECT_LT(lean(), 0.1f);
    EXPECT_EQ(leather.Scale(), Vec3(1, 1, 1));
}

TEST(Tennis, BothRacketsShowWhosePointItIs) {
    Court game;
    const auto& face = game.Get<Animator>("/Bot/Picture");
    const auto& stars = game.Get<Particles>("/Player/Cheer");
    const auto playFor = [&](const char* side, int points, const std::function<float()>& x) {
        Hand hand(game);
        ASSERT_TRUE(game.Steer(hand, x, [&] { return game.Points(side) == points; }));
        game.Run(0.1);
    };
    playFor("Bot", 1, [&] { return game.IsHerServe() ? game.Arrival() : aside; });
    EXPECT_EQ(face.Current(), "Blink");
    EXPECT_FALSE(stars.IsPlaying());

    for (const int points : {1, 7}) {
        playFor("Player", points, [&] { return game.Swing(); });
        EXPECT_EQ(face.Current(), "Sulk");
        EXPECT_TRUE(stars.IsPlaying());
        EXPECT_EQ(game.Get<Animator>("/Player/Picture").Current(), points == 7 ? "Leap" : "Hop");
        EXPECT_EQ(game["/Frame/Camera/Triumph"].IsActive(), points == 7);
    }
}

TEST(Tennis, TheSadCloudIsSeenWhereTheBallFell) {
    struct Case {
        Vec3 ball, seen;
    };
    const Case cases[] = {{{-18, -6, 52}, {-18, -6, 52}}, // she has missed the far end
                          {{20, -6, 49}, {20, -6, 49}},
                          {{5, 2, 8}, {5, 2, 19}}}; // past her it is out of view
    Court game;
    const auto onScreen = [](Vec3 place) { return Vec2(Camera::Main()->WorldToScreen(place)); };
    for (const auto& [ball, seen] : cases) {
        game["/Ball"].transform->SetPosition(ball);
        game.Get<TennisScoreManager>("/Match").SetScore(1, false);
        EXPECT_LT(Distance(onScreen(game.At("/Sigh")), onScreen(seen)), 1) << ball.x;
    }
}

TEST(Tennis, TheOpponentsServeMeetsTheBallOnASlowDeviceToo) {
    for (const double frame : {0.1, 0.2, 0.3}) {
        Court game;
        game.Get<TennisBallSpawner>("/Match").SetBallOnStartPosition(false, 1.5f);
        ASSERT_TRUE(game.RunUntil([&] { return game.At("/Ball") == game.At("/BotsServe"); }));
        for (double played = 0; played < 1; played += frame) game.Frame(frame);
        EXPECT_LT(game.BallVelocity().z, 0) << "frames of " << frame << " s";
    }
}

TEST(Tennis, AMatchLeftInMidRallyDoesNotSpoilTheNext) {
    Court game;
    const auto rule = Resources::Load<RacketRule>("Tennis/PlayerRacket"); // held, so that it stays loaded
    ServeOnce(game);
    game.Tap("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("SportClubLocation"));
    ASSERT_EQ(rule->HitCount(), 1);

    game.Run(1);
    KOZ::SceneLoader::SwitchViaEmpty(KOZ::Scenes::Tennis);
    ASSERT_TRUE(game.RunUntilScene("Tennis"));
    game.AwaitPlay();
    ServeOnce(game);
    game.Run(1);
    EXPECT_GT(game.BallVelocity().z, 0);
    EXPECT_EQ(game.Points("Bot") + Diamonds(), 0);
}

TEST(TennisEntrance, LeadsToTheRoof) {
    Location::RealClub club(LocationType::SPORT_CLUB);
    EXPECT_TRUE(club.EnterGame("/Zones/Tennis/Entrance", "Tennis"));
}
