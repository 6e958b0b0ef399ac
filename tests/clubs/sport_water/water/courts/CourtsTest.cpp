#include "../SplashZone.h"

#include "clubs/sport_water/water/courts/BallCourt.h"
#include "clubs/sport_water/water/courts/Balls.h"
#include "clubs/sport_water/water/courts/PoolBallsThrower.h"
#include "location/core/Aim.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {
namespace {

struct Sport {
    const char *ball, *otherBall, *court;
    float x; ///< of the court
    WishType wish;
    const char* given;
};
constexpr Sport volleyball{"Rack/Gold", "Rack/Pink",           "Volleyball",
                           120.1f,      WishType::VOLLEY_BALL, "SFX_give_volleyball_bal"};
constexpr Sport waterBall{
    "PinkBall", "BlueBall", "Spots/Right", 105, WishType::PLAY_WATER_BALL, "SFX_give_inflatable_ball_circle"};

/// One of the two games, and two dolls before it.
struct Courts : SplashZone {
    explicit Courts(const Sport& sport) : sport(sport) {}

    static Object& At(const std::string& path) { return *World::FindObject("/Zones/Courts/" + path); }
    static size_t WaterCourts() { return World::FindAll<WaterBallPlaceController>().size(); }
    static bool IsWet(const PersonageController& doll) { return doll.object->Find("Rings")->IsActive(); }
    AGamePlace& Game() const { return *At(sport.court).GetBelow<AGamePlace>(); }
    Object& Flying() const { return *Game().object->Find("Ball"); }

    /// Ana gets the ball, and both are put on the court.
    bool Begin() { return Carry(ball, ana) && Carry(ana, Game()) && Carry(ben, Game()) && Game().IsPlayed(); }
    bool AreAllFree() const {
        return std::ranges::all_of(Dolls(), [](const auto& doll) {
            return !doll->IsOnTaker() && !IsWet(*doll) && doll->transform->Position().y <= -2.2f;
        });
    }
    void PutAway(Sought thing) { CarryTo(thing, {sport.x + 3, -5}); }

    const Sport sport;
    Object &ball = At(sport.ball), &otherBall = At(sport.otherBall);
    PersonageController &ana = Bring(sport.x - 2), &ben = Bring(sport.x + 2);
};

TEST(Courts, TwoDollsPlayFiveHitsWithHerBallCheerAndLeave) {
    for (const Sport& sport : {volleyball, waterBall}) {
        SCOPED_TRACE(sport.court);
        Courts club(sport);
        ASSERT_TRUE(club.Carry(club.otherBall, club.ben));
        EXPECT_TRUE(club.IsHeard(sport.given));
        ASSERT_TRUE(club.Carry(club.ben, club.Game()) && club.Carry(club.ana, club.Game()));
        club.Run(0.5);
        EXPECT_TRUE(club.Flying().IsShown());
        EXPECT_EQ(club.Flying().Find("Picture")->Get<Engine::SpriteRenderer>()->sprite,
                  club.otherBall.Get<ICourtBall>()->GetSprite());
        EXPECT_FALSE(club.otherBall.IsShown());
        EXPECT_EQ(club.IsWet(club.ana), sport.wish == WishType::PLAY_WATER_BALL);
        club.Run(1.9);
        EXPECT_TRUE(club.Game().IsPlayed());
        club.Run(0.9);
        EXPECT_FALSE(club.Game().IsPlayed());
        EXPECT_FALSE(club.Flying().IsShown());
        EXPECT_TRUE(club.otherBall.IsShown());
        EXPECT_FALSE(club.ben.takerComponent->IsHasActivities());
        club.Run(5);
        EXPECT_TRUE(club.ana.IsOnTaker());
        club.Run(1.2);
        EXPECT_TRUE(club.AreAllFree());
        EXPECT_EQ(club.WaterCourts(), 0u);
        EXPECT_TRUE(club.WalksOn(club.ana) && club.WalksOn(club.ben));
    }
}

TEST(Courts, EachWishPaysOnceAndEndsTheGame) {
    for (const Sport& sport : {volleyball, waterBall}) {
        SCOPED_TRACE(sport.court);
        Courts club(sport);
        club.ana.wishController->wishedType = club.ben.wishController->wishedType = sport.wish;
        ASSERT_TRUE(club.Begin());
        const int before = club.Diamonds();
        club.Run(4.4);
        EXPECT_TRUE(club.Game().IsPlayed());
        EXPECT_TRUE(club.RunUntil([&] { return !club.Game().IsPlayed(); }, 0.8));
        club.Run(7);
        EXPECT_EQ(club.Diamonds() - before, 10);
        EXPECT_TRUE(club.AreAllFree());
    }
}

TEST(Courts, WithoutABallTheFirstAsksForItAndAThirdIsRefused) {
    for (const Sport& sport : {volleyball, waterBall}) {
        SCOPED_TRACE(sport.court);
        Courts club(sport);
        auto& eva = club.Bring(sport.x);
        ASSERT_TRUE(club.Carry(club.ball, eva));
        ASSERT_TRUE(club.Carry(club.ana, club.Game()) && club.Carry(club.ben, club.Game()));
        club.Run(1);
        EXPECT_TRUE(club.Game().GetPlayer()->IsWishCloudShowed());
        EXPECT_FALSE(club.Game().takerComponent->IsCanUsed(*eva.activityComponent));
        ASSERT_TRUE(club.Carry(club.ball, club.ben));
        EXPECT_TRUE(club.Game().IsPlayed());
    }
}

TEST(Courts, ADollTakenOffTheSandEndsTheGameForBoth) {
    Courts club(volleyball);
    EXPECT_FALSE(club.Carry(club.ben, club.Game())); // it sleeps
    for (const float after : {0.f, 1.3f, 4.f}) {
        SCOPED_TRACE(after);
        ASSERT_TRUE(club.Begin());
        club.Run(after);
        club.PutAway(club.ben);
        EXPECT_TRUE(club.AreAllFree());
        EXPECT_FALSE(club.Flying().IsShown());
        const std::string move = club.MoveOf(club.ana);
        EXPECT_TRUE(move.starts_with("idle_") || move.starts_with("posing_")) << "stands still in " << move;
        club.Run(1);
        EXPECT_TRUE(club.ball.IsShown());
        EXPECT_EQ(club.ball.Parent(), &club.At("Rack"));
    }
}

TEST(Courts, AWishFromAGameBrokenOffDoesNotEndALaterOne) {
    Courts club(volleyball);
    club.ben.wishController->wishedType = volleyball.wish;
    ASSERT_TRUE(club.Begin());
    club.PutAway(club.ana);
    auto& eva = club.Bring(volleyball.x);
    ASSERT_TRUE(club.Carry(club.ball, eva) && club.Carry(eva, club.Game()) &&
                club.Carry(club.ana, club.Game()));
    club.ben.wishedIndicatorCompleted.Raise(club.ben);
    club.Run(0.5);
    EXPECT_TRUE(club.Game().IsPlayed());
}

TEST(Courts, WhoIsLeftAloneInThePoolStaysAWhileAndTakesTheCourtAlong) {
    Courts club(waterBall);
    club.ben.wishController->wishedType = waterBall.wish; // a game that only his wish would end
    ASSERT_TRUE(club.Begin());
    club.PutAway(club.ben);
    EXPECT_TRUE(club.ana.IsOnTaker());
    EXPECT_EQ(club.Game().GetPlayersCount(), 1);
    EXPECT_TRUE(club.RunUntil([&] { return club.AreAllFree(); }, 7));
    club.Run(1);
    EXPECT_EQ(club.WaterCourts(), 0u);
    EXPECT_TRUE(club.ball.IsShown());
}

TEST(Courts, WaterCourtsFillTheNearestSpotsAndGoWithTheirBall) {
    Courts club(waterBall);
    auto& eva = club.Bring(97.f);
    ASSERT_TRUE(club.Carry(club.ball, club.ana));
    EXPECT_TRUE(club.At("Spots/Right").GetBelow<AGamePlace>());
    ASSERT_TRUE(club.Carry(club.otherBall, club.ben));
    EXPECT_TRUE(club.At("Spots/Left").GetBelow<AGamePlace>());
    ASSERT_TRUE(club.Carry(club.At("GreenBall"), eva));
    EXPECT_EQ(club.WaterCourts(), 2u);

    club.PutAway(club.otherBall);
    EXPECT_FALSE(club.At("Spots/Left").GetBelow<AGamePlace>());
    ASSERT_TRUE(club.Carry(club.ana, club.At("Lounger"))); // she lies down, and lets go of her ball
    EXPECT_EQ(club.WaterCourts(), 0u);
}

TEST(Courts, WhoFoundNoSpotForHerWaterCourtGetsOneWhenSheIsPickedUpLater) {
    Courts club(waterBall);
    auto& eva = club.Bring(97.f);
    ASSERT_TRUE(club.Carry(club.ball, club.ana) && club.Carry(club.otherBall, club.ben) &&
                club.Carry(club.At("GreenBall"), eva));
    club.PutAway(club.otherBall);
    ASSERT_EQ(club.WaterCourts(), 1u);
    const Engine::Spot hers = club.InView(eva);
    club.Press(hers);
    club.Move(hers.screen + Vec2{0, 30});
    ASSERT_EQ(club.WaterCourts(), 2u);
    const ActivityTaker& court = *club.At("Spots/Left").GetBelow<AGamePlace>()->takerComponent;
    club.Move(Aim::ToDrop(*eva.activityComponent, court).value());
    club.Release();
    EXPECT_EQ(eva.activityComponent->currentTaker.Get(), &court);
}

TEST(Courts, WhoHasAWaterBallPlaysWithItWhereverSheIsLetGoOverThePoolAndOthersSwim) {
    for (const float x : {95.5f, 100.f, 107.5f}) {
        SCOPED_TRACE(x);
        Courts club(waterBall);
        ASSERT_TRUE(club.Carry(club.ball, club.ana));
        club.CarryTo(club.ana, {x, 0.6f});
        EXPECT_EQ(club.Game().Players().size(), 1u);
        EXPECT_TRUE(club.ana.takerComponent->IsHasActivities());
        club.CarryTo(club.ben, {95.5f, 0.6f});
        EXPECT_EQ(club.ben.activityComponent->currentTaker->object, &club.At("Pool"));
    }
}

/// Else the hand that helps would find no way into the water for who wishes to swim.
TEST(Courts, LeaveThePoolToOthersOnceADollWithAWaterBallIsLetGo) {
    Courts club(waterBall);
    ASSERT_TRUE(club.Carry(club.ball, club.ana));
    club.CarryTo(club.ana, {102, -4});
    const auto place = World::Find<TouchChecker>()->PlaceAt({95.5f, 0.6f}, *club.ben.activityComponent);
    ASSERT_TRUE(place);
    EXPECT_EQ(place->object, &club.At("Pool"));
}

TEST(Courts, WhoWishesToSwimCanDoThatAlsoWithAWaterBallInHerHands) {
    Courts club(waterBall);
    club.ana.wishController->SetWishedTaker(*club.At("Pool").Get<ActivityTaker>());
    ASSERT_TRUE(club.Carry(club.ball, club.ana));
    const int before = club.Diamonds();
    club.CarryTo(club.ana, {98, 0.6f});
    club.Run(12);
    EXPECT_EQ(club.Diamonds() - before, 5);
}

TEST(Courts, TheOnlyDollWhoLeavesAWaterCourtRemovesItAndCanPlayAgain) {
    Courts club(waterBall);
    ASSERT_TRUE(club.Carry(club.ball, club.ana) && club.Carry(club.ana, club.Game()));
    club.PutAway(club.ana);
    EXPECT_EQ(club.WaterCourts(), 0u);
    EXPECT_TRUE(club.AreAllFree());
    EXPECT_FALSE(club.ana.takerComponent->IsHasActivities());
    club.Run(1);
    EXPECT_TRUE(club.Begin());
}

TEST(Courts, AWaterBallStaysWhereItIsDroppedAndRidesTheRiver) {
    Courts club(waterBall);
    const auto shows = [&] { return club.ball.Get<Engine::Animator>()->Current(); };
    EXPECT_EQ(shows(), "Water");
    club.CarryTo(club.ball, {110, -5.5f});
    club.Run(1);
    EXPECT_EQ(shows(), "Land");
    club.CarryTo(club.ball, {99, 0.5f});
    club.Run(1);
    EXPECT_NEAR(club.ball.transform->Position().x, 99, 0.2);
    EXPECT_EQ(shows(), "Water");

    struct Case {
        Vec2 at;
        int order;
    };
    for (const Case& it : {Case{{0, 4.35f}, -2}, {{-70, 4.45f}, 0}, {{100, 3.8f}, -2}, {{-30, -5}, 0}}) {
        club.ball.transform->SetPosition(it.at);
        club.ball.Get<WaterBallActivity>()->BackOnStart();
        EXPECT_EQ(club.ball.Get<Engine::SortingGroup>()->Order(), it.order) << it.at.x;
    }

    ASSERT_TRUE(club.Carry(club.ball, "/Zones/River/Stream"));
    const Vec3 from = club.ball.transform->Position();
    club.Run(2);
    EXPECT_GT(Distance(from, club.ball.transform->Position()), 1);
    EXPECT_TRUE(club.ball.Find("Rings")->IsActive());
}

TEST(Courts, AWaterBallIsNotLostBehindAGiftBall) {
    Courts club(waterBall);
    const Vec2 gift = club["/Club/BallPoints/Courts1"].transform->Position();
    club.CarryTo(club.ball, gift + Vec2{0, 1.5f});
    club.Run(1);
    EXPECT_TRUE(club.Carry(club.ball, club.ana));
}

TEST(Courts, TheThrowerDrivesOnlyNearBallsToTheirNearestPoint) {
    Courts club(waterBall);
    Transform &near = *club.ball.transform, &far = *club.otherBall.transform, &she = *club.ana.transform;
    she.SetPosition({101, 0});
    near.SetPosition({103, 0});
    far.SetPosition({98, 0});
    club.At("Pool").Get<PoolBallsThrower>()->ThrowBalls({near.Get<Activity>(), far.Get<Activity>()}, she);
    club.Run(2.1);
    const Vec2 off = near.Position() - club.At("Pool/Corners/Right").transform->Position();
    EXPECT_NEAR(off.x, 0.25, 0.251);
    EXPECT_NEAR(off.y, 0.25, 0.251);
    EXPECT_EQ(far.Position().x, 98);

    near.SetPosition({96, 0});
    PoolBallsThrower::LookAtObject(near, far);
    EXPECT_NEAR(far.Angles().z, 90, 0.01);
}

} // namespace
} // namespace Location::WaterClub
