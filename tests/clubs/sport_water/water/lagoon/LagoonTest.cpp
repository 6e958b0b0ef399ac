#include "../LagoonZone.h"

#include "clubs/sport_water/water/lagoon/RingRide.h"
#include "engine/draw/Animator.h"
#include "engine/draw/SpriteRenderer.h"

namespace Location::WaterClub {
namespace {

/// No toy comes into the ring's way by itself.
struct Ride : LagoonZone {
    Ride() {
        for (const char* toy : {"Turtle", "Boat"}) At(toy).Get<Engine::Animator>()->SetEnabled(false);
    }
    MovementLifeBuoyController& ring = *At("Ring/Float").Get<MovementLifeBuoyController>();
    Object& seat = At("Ring/Float/Seat");
    const Vec2 home = Where("Ring/Float");

    float From(Vec2 point) const { return Distance(Where("Ring/Float"), point); }
    /// How near the ring comes to the point within that time.
    float Nearest(Vec2 point, float seconds) {
        float nearest = From(point);
        RunUntil([&] { return nearest = std::min(nearest, From(point)), false; }, seconds);
        return nearest;
    }
};

TEST(Lagoon, TheRingGoesOutAndComesBackByAShortCutForOneDollAfterTheOther) {
    Ride club;
    auto& ana = club.Bring(club.home.x - 2);
    const Vec2 detour = club.Where("Ring/Path/28"), end = club.Where("Ring/Path/39");
    const float way = club.ring.Time() / 2;
    for (int ride = 0; ride < 2; ++ride) {
        ASSERT_TRUE(club.Carry(ana, club.seat));
        club.Run(0.8f);
        EXPECT_EQ(club.From(club.home), 0);
        EXPECT_LT(club.Nearest(detour, way + 0.15f), 0.1);
        EXPECT_LT(club.From(end), 0.2);
        EXPECT_GT(club.Nearest(detour, way - 0.2f), 0.3);
        EXPECT_TRUE(ana.IsOnTaker());
        club.Run(0.5f);
        EXPECT_LT(club.From(club.home), 0.01);
        EXPECT_FALSE(ana.IsOnTaker() || ana.activityComponent->currentTaker);
        EXPECT_LE(ana.transform->Position().y, LocationController::PersonageArea().yMAX + 0.01f);
        EXPECT_TRUE(club.WalksOn(ana));
    }
}

TEST(Lagoon, ARingUnderWayKeepsItsDollAndComesHomeWithoutOneWhoIsGone) {
    Ride club;
    auto& ana = club.Bring(club.home.x - 2);
    auto& ben = club.Bring(club.home.x - 5);
    ASSERT_TRUE(club.Carry(ana, club.seat));
    club.CarryTo(ben, club.Where("Ring/Float"));
    EXPECT_FALSE(ben.IsOnTaker());
    EXPECT_THROW(club.CarryTo(ana, club.home), std::exception);

    ana.ResetActions();
    ana.Hide();
    ASSERT_TRUE(club.RunUntil([&] { return !club.ring.Move(); }, 20));
    EXPECT_TRUE(club.Carry(ben, club.seat));
}

TEST(Lagoon, TheRingWaitsUntilTheLastToyIsOutOfItsWay) {
    Ride club;
    auto& ana = club.Bring(club.home.x - 2);
    ASSERT_TRUE(club.Carry(ana, club.seat));
    club.Run(2);
    const char* toys[] = {"Turtle", "Boat"};
    for (const char* toy : toys) club.At(toy).transform->SetPosition(club.Where("Ring/Float"));
    club.Run(0.1f);
    const Vec2 held = club.Where("Ring/Float");
    for (const char* toy : toys) {
        club.Run(1);
        EXPECT_EQ(club.From(held), 0);
        club.At(toy).transform->SetPosition({0, 20});
    }
    EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, club.ring.Time()));
}

TEST(Lagoon, TheSwimmingToysDelaySomeRidesAndNoneForLong) {
    LagoonZone club;
    const auto& ring = *club.At("Ring/Float").Get<MovementLifeBuoyController>();
    auto& ana = club.Bring(club.At("Ring"));
    int delayed = 0;
    for (int ride = 0; ride < 6; ++ride) {
        ASSERT_TRUE(club.Carry(ana, club.At("Ring/Float/Seat")));
        club.Run(ring.Time() + 1.3f);
        delayed += ring.Move();
        ASSERT_TRUE(club.RunUntil([&] { return !ring.Move(); }, 15));
    }
    EXPECT_GT(delayed, 0);
}

TEST(Lagoon, TheTrampolineRocksAndSoundsUntilSheLeavesOrIsTaken) {
    LagoonZone club;
    Object& trampoline = club.At("Trampoline");
    const auto& rocking = *trampoline.Get<Engine::Animator>();
    auto& ana = club.Bring(trampoline);
    for (const bool isTaken : {true, false}) {
        const int before = club.Diamonds();
        ana.wishController->wishedType = WishType::WANT_WATER_TRAMPOLINE;
        ASSERT_TRUE(club.Carry(ana, trampoline));
        club.Run(0.5f);
        EXPECT_EQ(rocking.Current(), "Start");
        EXPECT_TRUE(club.IsHeard("SFX_trampoline_loop"));
        if (isTaken) club.CarryTo(ana, club.Where("Trampoline") + Vec2{4, -2.5f});
        club.Run(5);
        EXPECT_FALSE(ana.IsOnTaker() || rocking.Current() == "Start" || club.IsHeard("SFX_trampoline_loop"));
        EXPECT_EQ(club.Diamonds() - before, isTaken ? 0 : 5);
    }
}

TEST(Lagoon, SheGetsIntoTheWaterWhereverSheIsLetGoOverItAndStandsOnTheSandBesideIt) {
    const std::pair<Vec2, bool> drops[] = {
        {{-15, 0.2f}, true},     {{-13.8f, 2.6f}, true}, {{-9.8f, 0.4f}, true}, {{-7.4f, -1}, true},
        {{-6, 1.4f}, true},      {{-2.4f, 2.4f}, true},  {{-1.2f, 0.8f}, true}, {{-8, -2}, false},
        {{-0.2f, -1.8f}, false}, {{0.4f, 1.4f}, false}};
    for (const auto& [at, isWater] : drops) {
        SCOPED_TRACE(Text(at.x, ", ", at.y));
        LagoonZone club;
        auto& ana = club.Bring(club.At("Entrance"));
        club.CarryTo(ana, World::FindObject("/Zones/Lagoon")->transform->ToWorld(at));
        EXPECT_EQ(ana.IsOnTaker(), isWater);
    }
}

TEST(Lagoon, AnIceCreamIsEatenAndANewOneIsSeenOnlyAtTheKiosk) {
    LagoonZone club;
    Object& ice = club.At("Kiosk/Mint");
    const auto& picture = *ice.Get<Engine::SpriteRenderer>();
    const Vec2 home = club.Where("Kiosk/Mint");
    auto& ana = club.Bring(home.x + 5);
    const int before = club.Diamonds();
    ana.wishController->wishedType = WishType::WANT_ICECREAM;
    ASSERT_TRUE(club.Carry(ice, ana));
    EXPECT_FALSE(picture.IsShown());
    ASSERT_TRUE(club.RunUntil([&] { return picture.IsShown(); }, 12));
    EXPECT_LT(Distance(Vec2(ice.transform->Position()), home), 0.01);
    EXPECT_EQ(club.Diamonds() - before, 5);

    ASSERT_TRUE(club.Carry(ice, ana));
    ana.EnableMainCollider(false); // so that the finger finds what she holds
    const Engine::Spot hers = club.InView(ice);
    club.Press(hers);
    EXPECT_FALSE(picture.IsShown()) << "she goes on eating";
    club.Move(hers.screen + Vec2{0, 60});
    EXPECT_TRUE(picture.IsShown());
}

} // namespace
} // namespace Location::WaterClub
