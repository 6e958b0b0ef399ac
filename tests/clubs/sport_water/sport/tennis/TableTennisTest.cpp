#include "TennisZone.h"
#include "clubs/sport_water/sport/table_tennis/TennisTableController.h"
#include "engine/draw/Animator.h"

namespace Location::SportClub {
namespace {

constexpr float tableEnd = 4; // units from its middle

struct Table : TennisZone {
    PersonageController &ana = BringAt(-6), &ben = BringAt(6);

    explicit Table(int seed = 1) : TennisZone("TableTennis", seed) {}
    void Begin() {
        Carry("RedPaddle", ana);
        Carry("BluePaddle", ben);
        Put(ana, -tableEnd);
        Put(ben, tableEnd);
    }
    /// The clips of the ball until the rally ends.
    std::vector<std::string> Strokes() {
        std::vector<std::string> strokes;
        const auto& ball = Get<Engine::Animator>(Path("TableTennis/Flight"));
        RunUntil([&] {
            if (ball.Current() != "Rest" && (strokes.empty() || strokes.back() != ball.Current()))
                strokes.push_back(ball.Current());
            return !game.IsPlayed();
        });
        return strokes;
    }
};

TEST(TableTennis, TheFirstSlotServesAndWinsAndBothAreFreeAfterwards) {
    for (int seed : {1, 2, 3}) {
        Table club(seed);
        club.Begin();
        ASSERT_TRUE(club.game.IsPlayed());
        EXPECT_FALSE(club.IsSeen(Table::Path("TableTennis/Table/Resting/PingPongBall")));
        const auto strokes = club.Strokes();

        ASSERT_GE(strokes.size(), 3u + 2 * 3);
        EXPECT_LE(strokes.size(), 3u + 2 * 6);
        EXPECT_EQ(strokes.front(), "Play0");
        for (size_t i = 1; i + 1 < strokes.size(); ++i) EXPECT_EQ(strokes[i], i % 2 ? "Attack1" : "Attack0");
        EXPECT_EQ(strokes.back(), "PlayHard0");

        club.Run(5.5);
        EXPECT_TRUE(club.ana.IsOnTaker() && club.ben.IsOnTaker());
        EXPECT_TRUE(club.IsSeen("RedPaddle") && club.IsSeen("BluePaddle") && club.IsSeen("PingPongBall"));
        EXPECT_TRUE(club.RunUntil([&] { return Table::IsFree(club.ana); }, 6));
        EXPECT_TRUE(club.RunUntil([&] { return Table::IsFree(club.ben); }, 6));
    }
}

TEST(TableTennis, SleepsWithoutARacquetAndWaitsForTheSecondOne) {
    Table club;
    club.Put(club.ben, tableEnd);
    EXPECT_FALSE(club.ben.IsOnTaker());

    ASSERT_TRUE(club.Carry("RedPaddle", club.ana));
    EXPECT_FALSE(club.IsSeen("RedPaddle"));
    club.Put(club.ana, -tableEnd);
    club.Put(club.ben, tableEnd);
    club.Run(1);
    EXPECT_FALSE(club.game.IsPlayed());
    EXPECT_EQ(Table::MoveOf(club.ana), "idle_tennis_ball");
    EXPECT_TRUE(club.ben.IsWishCloudShowed());

    ASSERT_TRUE(club.Carry("BluePaddle", club.ben));
    EXPECT_FALSE(club.ben.IsWishCloudShowed());
    EXPECT_TRUE(club.RunUntil([&] { return club.IsHeard("SFX_racket_hit_1"); }, 2));
    EXPECT_TRUE(club.RunUntil([&] { return club.IsHeard("SFX_table_hit_1"); }, 2));
    EXPECT_TRUE(club.RunUntil([&] { return Table::MoveOf(club.ben) == "sad"; }));
}

TEST(TableTennis, EitherCanBeTakenAwayAtAnyMomentAndItWorksAgain) {
    Table club;
    for (float seconds : {0.0f, 1.3f, 6.0f}) {
        SCOPED_TRACE(seconds);
        club.Begin();
        ASSERT_TRUE(club.game.IsPlayed());
        club.Run(seconds);
        club.Put(seconds > 1 ? club.ana : club.ben, -7);
        EXPECT_FALSE(club.game.IsPlayed());
        EXPECT_FALSE(club.IsSeen(Table::Path("TableTennis/Flight/Ball")));
        EXPECT_TRUE(club.IsSeen("RedPaddle") && club.IsSeen("BluePaddle"));
        EXPECT_TRUE(club.RunUntil([&] { return Table::IsFree(club.ana); }, 6));
        EXPECT_TRUE(club.RunUntil([&] { return Table::IsFree(club.ben); }, 6));
    }
}

TEST(TableTennis, PaysEachWishOnceHoweverLongTheRallyIs) {
    for (int seed : {1, 2, 3}) {
        Table club(seed);
        const int before = Table::Diamonds();
        club.Carry("RedPaddle", club.ana);
        club.Carry("BluePaddle", club.ben);
        for (auto* doll : {&club.ana, &club.ben})
            doll->wishController->SetWishedTaker(*club.game.takerComponent);
        club.Put(club.ana, -tableEnd);
        club.Put(club.ben, tableEnd);
        EXPECT_EQ(club.Strokes().back(), "PlayHard0");
        club.Run(8);
        EXPECT_EQ(Table::Diamonds(), before + 2 * PersonageController::wishReward);
    }
}

TEST(TableTennis, OnceItsLastPlayerIsResetItStaysAwakeForTheNextDoll) {
    Table club;
    const Object& hint = club[Table::Path("TableTennis/LeftHint")];
    club.Carry("RedPaddle", club.ana);
    club.Put(club.ana, -tableEnd);
    ASSERT_FALSE(hint.IsShown());
    club.game.Get<TennisTableController>()->ResetTargetPlayer(club.ana);
    EXPECT_TRUE(hint.IsShown());

    ASSERT_TRUE(club.Carry("BluePaddle", club.ben));
    club.ben.BreakAllActivities();
    EXPECT_FALSE(hint.IsShown());
}

TEST(TableTennis, BallsAreHeldForAMomentAndGoHome) {
    Table club;
    for (const char* name : {"PingPongBall", "TennisBall"}) {
        const Vec3 home = club[name].transform->Position();
        ASSERT_TRUE(club.Carry(name, club.ana)) << name;
        club.Run(4);
        EXPECT_LT(Distance(club[name].transform->Position(), home), 0.01f) << name;
    }
}

} // namespace
} // namespace Location::SportClub
