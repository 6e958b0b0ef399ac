#include "../RiverZone.h"

#include "clubs/sport_water/water/floats/LifeBuoy.h"
#include "clubs/sport_water/water/floats/LifeBuoyStack.h"
#include "location/life/rewards/balls/BallController.h"

namespace Location::WaterClub {
namespace {

TEST(Floats, ABuoyEndsAWishUnpaidAndABoardPaysIt) {
    struct Case {
        const char* thing;
        WishType wish;
        int pays;
        const char* shows;
    };
    for (const Case& it : {Case{"GoldBuoy", WishType::LIFE_BUOY, 0, "snake_walk"},
                           {"PinkBuoy", WishType::WANT_HILL, 0, "snake_walk"},
                           {"GoldSurf", WishType::WANT_SWIM_BOARD, 5, "idle_surf_board_ground"},
                           {"GreenSup", WishType::WANT_SWIM_BOARD, 5, "idle_sup_board_ground"}}) {
        SCOPED_TRACE(it.thing);
        RiverZone club;
        Object& thing = club.At(it.thing);
        const int before = club.Diamonds();
        club.ana.wishController->wishedType = it.wish;
        ASSERT_TRUE(club.Give(it.thing));
        EXPECT_TRUE(club.IsHeard("SFX_give_inflatable_ball_circle"));
        EXPECT_FALSE(club.IsSeen(thing));
        if (!it.pays) EXPECT_TRUE(club.ana.wishController->IsHasNoWish());
        EXPECT_TRUE(club.RunUntil([&] { return club.Playing() == it.shows; }, 3));
        EXPECT_EQ(club.Diamonds() - before, it.pays);

        club.CarryTo(thing, {club.ana.transform->Position().x + 4, -5});
        EXPECT_FALSE(club.ana.takerComponent->IsHasActivities());
        EXPECT_NE(club.Playing(), it.shows);
        EXPECT_TRUE(club.IsSeen(thing));
    }
}

TEST(Floats, AFreeBuoyFloatsRoundAndRoundAndStaysWhereItIsPutDown) {
    RiverZone club;
    Object& buoy = club.At("CoralBuoy");
    ASSERT_TRUE(club.Carry(buoy, club.river));
    EXPECT_EQ(club.river.HeldActivities().size(), 2u); // one floats there from the start
    ASSERT_TRUE(club.RunUntil([&] { return club.Where(buoy).x < -60; }, 40));
    club.Run(3);
    EXPECT_EQ(buoy.Get<Engine::Animator>()->Current(), "Water");

    club.Snatch(buoy, 0.5f);
    const Vec2 putDown = club.Where(buoy);
    club.Run(2);
    EXPECT_EQ(club.Where(buoy), putDown);
    EXPECT_EQ(buoy.Get<Engine::Animator>()->Current(), "Land");
    EXPECT_FALSE(buoy.Find("Rings")->IsActive());
}

TEST(Floats, ABuoyUnderThePortraitAtTheClubsEndCanBeTakenAgain) {
    RiverZone club;
    Object& buoy = club.At("CoralBuoy");
    const Vec2 portrait = Engine::ScreenPlaceOf(club["/Club/UI/Arrows/Portrait"]).value();
    club.LookAt({-200, 0});
    club.CarryTo(buoy, Vec2(Engine::Camera::Main()->ScreenToWorld(portrait)));
    club.Run(0.5);
    EXPECT_TRUE(club.Carry(buoy, club.ana));
}

/// The water comes up to its lower half.
bool DipsIn(const Object& thing) {
    const auto& picture = *thing.Get<Engine::SpriteRenderer>();
    const float surface = picture.values.GetFloat("_WaterHeight");
    return picture.material && surface > picture.Bounds().y && surface < picture.Bounds().Center().y;
}

TEST(Floats, WhatFloatsIsWetWhereItDipsIn) {
    RiverZone club;
    club.Run(0.5);
    for (const char* swimmer :
         {"Splash/Duck/Picture", "Lagoon/Turtle/Body/Picture", "Lagoon/Boat/Body/Picture",
          "Lagoon/Whale/Picture", "Courts/PinkBall/Picture"})
        EXPECT_TRUE(DipsIn(club[Text("/Zones/", swimmer)])) << swimmer;
    EXPECT_FALSE(DipsIn(club["/Zones/Courts/GreenBall/Picture"])) << "it lies on land";

    Object& buoy = club.At("PinkBuoy");
    const Object& ring = *buoy.Find("Ring/Front");
    EXPECT_FALSE(DipsIn(ring));
    club.CarryTo(buoy, club.Where(SplashZone::At("Pool")));
    club.Run(0.5);
    EXPECT_TRUE(DipsIn(ring));
    club.Press(club.InView(buoy));
    club.Run(0.5);
    EXPECT_FALSE(DipsIn(ring)) << "in the hand, over the water";
    club.Release();
    club.Run(0.5);
    EXPECT_TRUE(DipsIn(ring));
    ASSERT_TRUE(club.Carry(buoy, club.ana));
    club.CarryTo(buoy, {-40, -5});
    club.Run(0.5);
    EXPECT_FALSE(DipsIn(ring));
}

TEST(Floats, AFreeBuoyRocksInThePoolsAndIsNotLostBehindAGiftBall) {
    RiverZone club;
    Object& buoy = club.At("PinkBuoy");
    for (const char* pool : {"AerobicPool", "Pool"}) {
        club.CarryTo(buoy, club.Where(SplashZone::At(pool)));
        club.Run(0.5);
        EXPECT_EQ(buoy.Get<Engine::Animator>()->Current(), "Water") << pool;
    }
    club.CarryTo(buoy, club.Where(*World::Find<BallController>()->object) + Vec2{0, 1.5f});
    club.Run(0.5);
    EXPECT_EQ(buoy.Get<Engine::Animator>()->Current(), "Land");
    EXPECT_TRUE(club.Carry(buoy, club.ana));
}

TEST(Floats, AFreeBuoyKeepsUnderTheCeilingAndBehindThePools) {
    struct Case {
        Vec2 at;
        float y;
        int order;
    };
    RiverZone club;
    auto& buoy = *club.At("CoralBuoy").Get<LifeBuoyActivity>();
    for (const Case& it :
         {Case{{-40, 7}, 6.45f, 0}, {{0, 5}, 5, -2}, {{0, 4}, 4, 0}, {{-70, 5}, 5, -2}, {{100, 4}, 4, -2}}) {
        buoy.transform->SetPosition(it.at);
        buoy.BackOnStart();
        club.Run(0.2);
        EXPECT_FLOAT_EQ(buoy.transform->Position().y, it.y);
        EXPECT_EQ(buoy.Get<Engine::SortingGroup>()->Order(), it.order) << it.at.x;
    }
}

TEST(Floats, TheStackHandsOutBuoysThatComeBackFromTheRiverAndHopsAsAHint) {
    RiverZone club;
    const Ref<Object> stack = CopyAt(*Resources::Load<Object>("Location/Water/BuoyStack"), {-44, -4});
    club.LookAt({-44, 0});
    club.Run(0.2);
    const auto pull = [&](Vec2 to) {
        const auto screen = [](Vec2 point) { return Vec2(Engine::Camera::Main()->WorldToScreen(point)); };
        club.Drag(screen({-44, -2.7f}), screen(to));
    };
    const auto seen = [&] {
        return std::ranges::count_if(World::FindAll<LifeBouyStackActivity>(),
                                     [&](const auto& buoy) { return club.IsSeen(*buoy->object); });
    };
    EXPECT_EQ(seen(), 0);
    pull({-48, 2});
    EXPECT_EQ(seen(), 1);
    club.Run(1);
    EXPECT_EQ(seen(), 0);
    club.LookAt({-44, 0});
    pull(club.Where(*club.ana.object) + Vec2(0, 2));
    EXPECT_TRUE(club.Holds(ActivityType::LIFE_BUOY));
    EXPECT_EQ(seen(), 0);

    const Object& lowest = *stack->Find("Pile/Ring1");
    const Vec2 home = club.Where(lowest);
    float highest = home.y;
    for (int frame = 0; frame < 120; ++frame) {
        if (frame < 50) stack->Get<LifeBuoyStackController>()->PlayHint();
        club.Frame();
        highest = std::max(highest, club.Where(lowest).y);
    }
    EXPECT_NEAR(highest - home.y, 0.1f, 0.02f);
    EXPECT_LT(Distance(club.Where(lowest), home), 0.001f);
}

} // namespace
} // namespace Location::WaterClub
