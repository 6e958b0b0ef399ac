#include "clubs/sport_water/sport/Yard.h"
#include "clubs/sport_water/sport/basketball/BasketBallPlace.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawOrder.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::SportClub {

class Basketball : public Yard {
protected:
    bool Begin(PersonageController& doll) { return club.Carry(ball, doll) && club.Carry(doll, line); }
    bool IsBallBack() {
        const auto lies = [&] { return ball.IsShown() && ball.transform->LocalPosition().y < 0.5f; };
        return club.RunUntil(lies, 3) && !ball.Get<MovableActivity>()->currentTaker;
    }

    Object &ball = At("Basketball/Pen/Ball"), &line = At("Basketball/Line"),
           &basket = At("Basketball/Basket");
    Object &flight = *line.Find("Flight"), &hint = *line.Find("Stand/Hint");
    Engine::SkeletonPlayer& net = *basket.GetBelow<Engine::SkeletonPlayer>();
};

TEST_F(Basketball, SheScoresRestsAndLeaves) {
    EXPECT_FALSE(hint.IsShown());
    ASSERT_TRUE(club.Carry(ball, ana));
    EXPECT_TRUE(hint.IsShown());
    ASSERT_TRUE(club.Carry(ana, line));
    EXPECT_TRUE(ana.takerComponent->IsHasActivities());
    EXPECT_FALSE(ball.IsShown());
    ASSERT_TRUE(club.RunUntil([&] { return net.Playing() == "score"; }, 4));
    EXPECT_LT(Distance(flight.Find("Picture")->transform->Position(), basket.transform->Position()), 0.4);
    EXPECT_NEAR(SecondsOfPlay(ana), 1.3, 0.1);
    EXPECT_FALSE(flight.IsShown());
    EXPECT_TRUE(IsBallBack());
    EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 6.5));
}

TEST_F(Basketball, ABallThatIsLetGoBesideTheHoopComesToRestInItsPen) {
    const Transform& other = *World::FindObject("/Zones/Reception/Pen/Ball")->transform;
    club.CarryTo(*other.object, Vec2(basket.transform->Position()) + Vec2{4, -2});
    ASSERT_TRUE(club.RunUntil([&] { return std::abs(other.LocalPosition().x) < 0.1f; }, 5));
    for (int frame = 0; frame < 3 * 60; ++frame, club.Frame()) ASSERT_LT(other.LocalPosition().y, 3);
    EXPECT_LT(other.LocalPosition().y, 1);
}

TEST_F(Basketball, HerWishIsSeenBeforeTheNetAndABallBehindIt) {
    const auto place = [](const Object& thing) {
        return Engine::DrawOrder::PlaceOf(*thing.GetBelow<Engine::Renderer>());
    };
    const Object& hoop = *basket.Find("Front/Net");
    EXPECT_GT(place(*ana.wishController->cloudController->object), place(hoop));
    ASSERT_TRUE(Begin(ana));
    ASSERT_TRUE(club.RunUntil([&] { return net.Playing() == "score"; }, 4));
    EXPECT_LT(place(flight), place(hoop));
}

TEST_F(Basketball, SheCanBeTakenOffAtAnyMomentAndThrowsAgain) {
    for (const double after : {0.3, 2.2, 3.0, 5.0}) {
        SCOPED_TRACE(after);
        ASSERT_TRUE(Begin(ana));
        club.Run(after);
        TakeOff(ana);
        EXPECT_FALSE(ana.IsOnTaker() || flight.IsShown());
        EXPECT_TRUE(IsBallBack());
    }
}

TEST_F(Basketball, AWishPaysOnceAndOneThatWasBrokenOffNever) {
    const int before = club.Diamonds();
    for (const bool isBrokenOff : {true, false}) {
        Wish(ana, line);
        ASSERT_TRUE(Begin(ana));
        if (isBrokenOff) TakeOff(ana);
        club.Run(12);
        EXPECT_EQ(club.Diamonds(), before + (isBrokenOff ? 0 : PersonageController::wishReward));
        EXPECT_TRUE(IsBallBack());
    }
}

TEST_F(Basketball, ADollWithoutBallThrowsTooAndGettingItStartsNoSecondThrow) {
    auto& ben = club.Bring(At("Bench"));
    ASSERT_TRUE(club.Carry(ball, ben));
    ASSERT_TRUE(club.Carry(ana, line));
    ASSERT_TRUE(club.RunUntil([&] { return flight.IsShown(); }, 3));
    ben.BreakAllActivities();
    ana.takerComponent->SetActivity(*ball.Get<Activity>());
    EXPECT_NEAR(SecondsOfPlay(ana), 2, 0.1);
    TakeOff(ana);
    EXPECT_FALSE(ana.IsOnTaker());
}

TEST_F(Basketball, ABallDroppedIntoTheBasketComesBackAfterThreeSeconds) {
    for (int round = 0; round < 2; ++round) {
        ASSERT_TRUE(club.Carry(ball, basket));
        club.Run(2.6);
        EXPECT_TRUE(ball.Get<MovableActivity>()->currentTaker);
        EXPECT_GT(ball.transform->Position().y, -4);
        club.Run(5);
        EXPECT_TRUE(IsBallBack());
        EXPECT_GT(ball.transform->Position().x, basket.transform->Position().x + 1);
    }
}

TEST_F(Basketball, ABallStaysOnTheFloorAfterItsDollWasHeldOverThePanelOrPulledIntoIt) {
    const float floor = ball.Parent()->transform->Position().y;
    for (const bool isPulledIn : {false, true}) {
        SCOPED_TRACE(isPulledIn);
        TakeOff(ana);
        ASSERT_TRUE(club.Carry(ball, ana));
        const Engine::Spot hers = club.InView(ana);
        club.Press(hers);
        club.Move({640, 20});
        if (!isPulledIn) club.Move(hers);
        club.Release();
        EXPECT_EQ(ana.IsShown(), !isPulledIn);
        ana.BreakAllActivities();
        club.Run(3); // it has come back from where she was let go
        EXPECT_FALSE(club.RunUntil([&] { return ball.transform->Position().y < floor; }, 3));
    }
}

TEST_F(Basketball, ABallFindsHomeFromTheOtherCourtsBasket) {
    for (const auto& [thing, goal] : {std::pair{&ball, World::FindObject("/Zones/Reception/Basket")},
                                      {&*World::FindObject("/Zones/Reception/Pen/Ball"), Ref(&basket)}}) {
        const Vec2 home = thing->transform->Position();
        ASSERT_TRUE(club.Carry(*thing, *goal));
        club.Run(9);
        EXPECT_LT(std::abs(thing->transform->Position().x - home.x), 6);
        EXPECT_NEAR(thing->transform->Position().y, home.y, 0.3f);
    }
}

/// Without panning, on narrow and on wide screens; from the floor and from her hands.
TEST(FirstView, HasABallAndABasketForIt) {
    for (const auto& [width, height] : {std::pair(1024, 768), {1280, 720}, {2340, 1080}}) {
        SCOPED_TRACE(Text(width, "x", height));
        RealClub club(LocationType::SPORT_CLUB);
        Engine::Display::Resize(width, height);
        club.Run(0.5);
        Object &ball = club["/Zones/Reception/Pen/Ball"], &basket = club["/Zones/Reception/Basket"];
        auto& net = *basket.GetBelow<Engine::SkeletonPlayer>();
        const Vec3 home = ball.transform->Position();
        const auto score = [&] {
            club.Drag(ball, basket);
            EXPECT_EQ(net.Playing(), "score");
            club.Run(8);
            EXPECT_FALSE(ball.Get<MovableActivity>()->currentTaker);
            EXPECT_LT(Distance(ball.transform->Position(), home), 1.5f);
        };
        score();
        auto& ana = club.Bring(home.x - 4);
        ASSERT_TRUE(club.Carry(ball, ana));
        club.Run(2);
        EXPECT_TRUE(ana.takerComponent->IsHasActivities());
        score();
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
    }
    Engine::Display::Resize(1280, 720);
}

} // namespace Location::SportClub
