#include "TennisZone.h"
#include "clubs/sport_water/sport/ball_machine/BallsMachineController.h"

namespace Location::SportClub {
namespace {

using enum BadmintonBallsMode;

struct Machine : TennisZone {
    PersonageController& ana = BringAt(3);

    Machine() : TennisZone("Batting") {}
    bool Load(const char* ball) { return Carry(ball, Path("BallMachine")); }
    void Begin(const char* racquet = "PinkRacquet", const char* ball = "Shuttlecock") {
        if (BadmintonMachineStateController::mode == NONE) Load(ball);
        Carry(racquet, ana);
        Put(ana);
    }
    /// Brings somebody with a racquet, which wakes the place, and puts her there with empty hands.
    void Wait() {
        Carry("BlueRacquet", BringAt(6));
        Put(ana);
    }
    /// A cloud with that picture comes.
    bool IsAskedFor(std::string_view wish) {
        const auto asked = Resources::Load<Engine::Sprite>(Engine::Text("EmojiWishes/", wish));
        const auto shows = [&](const auto& picture) { return picture->sprite == asked; };
        return RunUntil([&] { return std::ranges::any_of(World::FindAll<Engine::SpriteRenderer>(), shows); },
                        1);
    }
    /// Until the game ends.
    int CountShots() {
        int shots = 0;
        bool wasFlying = false;
        const auto& ball = Get<Engine::Animator>(Path("BallMachine/Flight"));
        RunUntil([&] {
            const bool isFlying = ball.Current() == "Out";
            if (isFlying && !wasFlying) ++shots;
            wasFlying = isFlying;
            return !game.IsPlayed();
        });
        return shots;
    }
};

TEST(BallMachine, BothSportsAreHeardAndEndWithAFreeDoll) {
    struct Case {
        const char *racquet, *ball, *sound;
    };
    for (const Case& one : {Case{"PinkRacquet", "Shuttlecock", "SFX_badminton_hit"},
                            Case{"Bat", "Baseball", "SFX_baseball_hit"}}) {
        SCOPED_TRACE(one.racquet);
        Machine club;
        club.Begin(one.racquet, one.ball);
        EXPECT_TRUE(club.RunUntil([&] { return club.IsHeard("SFX_ball_machine_shot"); }, 1));
        EXPECT_TRUE(club.RunUntil([&] { return club.IsHeard(one.sound); }, 1));
        EXPECT_EQ(club.CountShots(), 4); // after the first
        EXPECT_EQ(Machine::MoveOf(club.ana), "tired_1");
        club.Run(5.5);
        EXPECT_TRUE(club.ana.IsOnTaker());
        EXPECT_TRUE(club.IsSeen(one.racquet));
        EXPECT_TRUE(club.RunUntil([&] { return Machine::IsFree(club.ana); }, 1.2));
    }
}

TEST(BallMachine, SheAsksUntilRacquetAndBallMatch) {
    Machine club;
    ASSERT_TRUE(club.Load("Baseball"));
    club.Begin("PinkRacquet");
    EXPECT_FALSE(club.game.IsPlayed());
    EXPECT_TRUE(club.ana.IsWishCloudShowed());
    EXPECT_EQ(Machine::MoveOf(club.ana), "hit_shuttlecock_idle");

    ASSERT_TRUE(club.Load("Shuttlecock"));
    EXPECT_TRUE(club.game.IsPlayed());
    EXPECT_FALSE(club.ana.IsWishCloudShowed());
    EXPECT_TRUE(club.IsSeen("Baseball"));
    EXPECT_FALSE(club.IsSeen("Shuttlecock"));
}

TEST(BallMachine, WithEmptyHandsSheAsksForWhatSuitsTheMachine) {
    struct Case {
        const char *ball, *picture, *racquet;
    };
    for (const Case& one : {Case{nullptr, "BASEBALL_BAT", "Bat"}, Case{"Baseball", "BASEBALL_BAT", "Bat"},
                            Case{"Shuttlecock", "BADMINTON_RACKET", "PinkRacquet"}}) {
        SCOPED_TRACE(one.ball ? one.ball : "empty");
        Machine club;
        if (one.ball) club.Load(one.ball);
        club.Wait();
        EXPECT_TRUE(club.IsAskedFor(one.picture));
        ASSERT_TRUE(club.Carry(one.racquet, club.ana));
        EXPECT_EQ(club.game.IsPlayed(), one.ball != nullptr);
    }
}

TEST(BallMachine, WhatSheAsksForChangesWithTheBallInIt) {
    Machine club;
    club.Wait();
    ASSERT_TRUE(club.Load("Shuttlecock"));
    EXPECT_TRUE(club.IsAskedFor("BADMINTON_RACKET"));
    club.CarryTo("Shuttlecock", Vec2(club.game.transform->Position()) + Vec2{-3, 5});
    EXPECT_TRUE(club.IsAskedFor("BASEBALL_BAT"));
}

TEST(BallMachine, LoadingItAgainMidwayStartsNoGameThatCannotBeStopped) {
    Machine club;
    club.Begin();
    club.CarryTo("Shuttlecock", Vec2(club.game.transform->Position()) + Vec2{-3, 5});
    EXPECT_EQ(BadmintonMachineStateController::mode, NONE);
    ASSERT_TRUE(club.Load("Shuttlecock"));
    ASSERT_TRUE(club.game.IsPlayed());

    club.Put(club.ana, 5);
    EXPECT_FALSE(club.RunUntil([&] { return club.IsSeen(Machine::Path("BallMachine/Flight/Ball")); }, 3));
    EXPECT_TRUE(club.RunUntil([&] { return Machine::IsFree(club.ana); }, 5));
    club.Begin();
    EXPECT_EQ(club.CountShots(), 5);
}

TEST(BallMachine, AWishEndsTheGameAfterSevenSecondsAndPaysOnce) {
    Machine club;
    const int before = Machine::Diamonds();
    club.ana.wishController->SetWishedTaker(*club.game.takerComponent);
    club.Begin();
    const double start = club.Played();
    club.CountShots();
    EXPECT_NEAR(club.Played() - start, 7, 0.5);

    club.Carry("PinkRacquet", club.ana);
    EXPECT_EQ(club.CountShots(), 5);
    EXPECT_EQ(Machine::Diamonds(), before + PersonageController::wishReward);
}

TEST(BallMachine, AWishedGameThatWasBrokenOffDoesNotEndALaterOne) {
    Machine club;
    club.ana.wishController->SetWishedTaker(*club.game.takerComponent);
    club.Begin();
    club.Put(club.ana, 5);
    auto& ben = club.BringAt(3);
    club.Carry("BlueRacquet", ben);
    club.Put(ben);

    club.ana.StartFillCompleteIndicator(1, ActivitiesTypes::Activity);
    club.Run(2);
    EXPECT_TRUE(club.game.IsPlayed());
}

TEST(BallMachine, PointsAtItsHopperWhileAFingerHoldsABall) {
    Machine club;
    const auto& hint = club.Get<Engine::Animator>(Machine::Path("BallMachine/Hint"));
    for (const auto& [thing, clip] : {std::pair{"Baseball", "Play"}, {"Bat", "Stop"}}) {
        club.Press(club.InView(thing));
        club.Run(0.2);
        EXPECT_EQ(hint.Current(), clip) << thing;
        club.Release();
        club.Run(0.2);
        EXPECT_EQ(hint.Current(), "Stop");
    }
}

TEST(BallMachine, GetsItsBallAlsoWhenADollStandsBeforeOrBehindIt) {
    for (const float y : {-5.5f, -2.3f}) {
        SCOPED_TRACE(y);
        Machine club;
        const Vec2 machine = club[Machine::Path("BallMachine")].transform->Position();
        club.ana.transform->SetPosition({machine.x, y, 0});
        club.CarryTo("Baseball", machine + Vec2{0, 1.5f});
        EXPECT_EQ(BadmintonMachineStateController::mode, BASEBALL);
        EXPECT_FALSE(club.ana.takerComponent->IsHasActivities());
    }
}

TEST(BallMachine, TurnsItsBarrelToATarget) {
    Machine club;
    const Transform& tube = *club[Machine::Path("BallMachine/Figure/Body/Mount/Tube")].transform;
    const Vec2 way{0.6f, 0.8f};
    club.Get<BallsMachineController>(Machine::Path("BallMachine")).LookAt(Vec2(tube.Position()) + way * 5);
    EXPECT_LT(Distance(Vec2(tube.ToWorld(Vec2{0, 1}) - tube.Position()).Normalized(), way), 0.01f);
}

TEST(BallMachine, IsEmptyOnceTheClubIsLeft) {
    {
        Machine club;
        club.Load("Shuttlecock");
        EXPECT_EQ(BadmintonMachineStateController::mode, BADMINTON);
    }
    EXPECT_EQ(BadmintonMachineStateController::mode, NONE);
}

} // namespace
} // namespace Location::SportClub
