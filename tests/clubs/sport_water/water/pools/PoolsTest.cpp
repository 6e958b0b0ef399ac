#include "../SplashZone.h"

#include "clubs/sport_water/water/bank/PersonageHillsActionController.h"
#include "engine/physics/Physics.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/Aim.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::WaterClub {
namespace {

bool Shows(const PersonageController& doll, const char* part) { return doll.object->Find(part)->IsActive(); }

bool AreLegsFaded(const PersonageController& doll) {
    const Engine::Skeleton& body = doll.GetBelow<Engine::SkeletonPlayer>()->GetSkeleton();
    return body.SlotColor(body.GetRig().FindSlot("shin_l")).a < 1;
}

/// Found only while it lies about.
Activity& Buoy() { return *World::FindObject("/Zones/River/PinkBuoy")->Get<Activity>(); }

PersonageController& BringWithBuoy(SplashZone& club, float x) {
    auto& doll = club.Bring(x);
    EXPECT_TRUE(club.Carry(Buoy(), doll));
    return doll;
}

void ExpectDryOnThePromenade(const PersonageController& doll) {
    EXPECT_FALSE(AreLegsFaded(doll));
    for (const char* part : {"Rings", "Foam", "WaterMask"}) EXPECT_FALSE(Shows(doll, part)) << part;
    EXPECT_FALSE(doll.IsOnTaker() || doll.isStartActivity || doll.activityComponent->isOnExceptionTaker);
    EXPECT_LE(doll.transform->Position().y, LocationController::PersonageArea().yMAX);
}

struct Stop {
    const char* place;
    double wished, otherwise; ///< s
    const char* sound;        ///< may be none
    const char* water;        ///< that runs meanwhile; may be none
};
const Stop stops[] = {{"Pool", 10, 5, "SFX_water_jump", "Mushroom/Water"},
                      {"AerobicPool", 10, 5, nullptr, nullptr},
                      {"Shower", 10, 5, "SFX_fountain_loop", "Shower/Water"},
                      {"Gun", 4, 3, nullptr, "Gun/Post/Fish/Water"},
                      {"LeftGun", 4, 3, nullptr, "LeftGun/Post/Fish/Water"},
                      {"Lounger", 10, 3, nullptr, nullptr},
                      {"FrontLounger", 10, 3, nullptr, nullptr}};

TEST(Pools, AFingerFindsEachWhoIsLetGoOnOneSpotAtOnce) {
    const std::pair<const char*, float> pools[] = {{"Splash/Pool", 1.8f},
                                                   {"Splash/AerobicPool", 1.8f},
                                                   {"Slides/Lilac/LeftPool", 1.2f},
                                                   {"Courts/Pool", 1.8f}};
    for (const auto& [pool, height] : pools) {
        ClubWithoutWishes club(LocationType::WATER_CLUB);
        const std::string place = Text("/Zones/", pool);
        auto &ana = club.Bring(place), &ben = club.Bring(place), &ida = club.Bring(place);
        const Vec2 spot = club[place + "/Float"].transform->Position() + Vec3{0, height};
        for (auto* doll : {&ana, &ben, &ida}) club.CarryTo(*doll, spot);
        for (const auto* doll : {&ana, &ben, &ida}) {
            const Vec2 belly = doll->transform->Position() + Vec3{0, 1.8f};
            const auto isFound = [&](float aside) {
                return World::Find<TouchChecker>()->ThingAt(belly + Vec2{aside, 0}) == doll->object;
            };
            EXPECT_TRUE(doll->activityComponent->currentTaker) << pool;
            EXPECT_TRUE(isFound(0) && (isFound(-0.4f) || isFound(0.4f))) << pool;
        }
    }
}

TEST(SplashZone, EachPlaceKeepsADollForItsTimeAndPaysAWishOnce) {
    for (const Stop& stop : stops) {
        SCOPED_TRACE(stop.place);
        SplashZone club;
        ActivityTaker& place = *club.At(stop.place).Get<ActivityTaker>();
        auto& ana = club.Bring(place.transform->Position().x * 0.8f); // within the zone
        for (const bool wishes : {true, false}) {
            const int before = club.Diamonds();
            if (wishes) ana.wishController->SetWishedTaker(place);
            ASSERT_TRUE(club.Carry(ana, place));
            const double since = club.Played();
            if (stop.sound) EXPECT_TRUE(club.IsHeard(stop.sound));
            if (stop.water) EXPECT_TRUE(club.Sprays(stop.water));
            ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
            EXPECT_NEAR(club.Played() - since, wishes ? stop.wished : stop.otherwise, 0.6);
            EXPECT_EQ(club.Diamonds() - before, wishes ? PersonageController::wishReward : 0);
            ExpectDryOnThePromenade(ana);
            EXPECT_TRUE(club.WalksOn(ana));
            if (stop.water) EXPECT_FALSE(club.Sprays(stop.water));
        }
    }
}

TEST(SplashZone, WhoComesByHerselfBathesBesideOthers) {
    for (const char* name : {"Pool", "AerobicPool"}) {
        SCOPED_TRACE(name);
        SplashZone club;
        ActivityTaker& pool = *club.At(name).Get<ActivityTaker>();
        const float x = pool.transform->Position().x;
        std::vector<PersonageController*> dolls;
        for (const float away : {-2.f, 0.f, 2.5f}) dolls.push_back(&club.Bring(x + away));
        for (auto* doll : dolls) doll->raycaster->activityRaycasted.Raise(pool);
        int visitors = 0;
        for (const double end = club.Played() + 20; club.Played() < end; club.Run(0.1)) {
            const auto bathers = pool.HeldActivities();
            visitors = std::max(visitors, int(bathers.size()));
            for (const auto& one : bathers)
                for (const auto& other : bathers)
                    if (one != other)
                        ASSERT_GT(Distance(one->transform->Position(), other->transform->Position()), 1);
        }
        EXPECT_GT(visitors, 0);
    }
}

TEST(SplashZone, WhoFindsNoRoomAtTheGunWalksOn) {
    SplashZone club;
    club.framesPerSecond = 10; // she may come to rest in the very frame
    Object& gun = club.At("Gun");
    auto &ana = club.Bring(gun), &bea = club.Bring(gun);
    const Vec3 beside = gun.Get<ActivityTaker>()->activityPosition->Position();
    bea.ActivateBlockingMode(); // she stays
    bea.movementController->SetOnPosition(beside + Vec3{1.3f, -1.2f});
    ana.movementController->SetSpeed(1.5f);
    for (float away = 1.5f; away < 1.8f; away += 0.01f) {
        ana.movementController->SetOnPosition(beside - Vec3{away, 0});
        ana.raycaster->activityRaycasted.Raise(*gun.Get<ActivityTaker>());
        club.RunUntil([&] { return !ana.IsOnWayToPlace(); });
        EXPECT_FALSE(ana.IsOnTaker());
        club.Run(0.5);
        EXPECT_TRUE(ana.movementController->isMoving);
        EXPECT_EQ(club.MoveOf(ana), "walk");
    }
}

TEST(SplashZone, WhoWalksPastTheGunGoesRoundHerWhoSprays) {
    SplashZone club;
    Object& gun = club.At("Gun");
    auto &ana = club.Bring(gun), &bea = club.Bring(gun);
    ASSERT_TRUE(club.Carry(ana, gun));
    ana.StopDelayBreakTakerCoroutine(); // she stays
    const Vec3 at = ana.transform->Position(), beyond = at + Vec3{-5, 0};
    bea.movementController->SetOnPosition(at + Vec3{4, 0});
    bea.WalkAbout();
    bea.movementController->StartRandomMoving(beyond);
    float nearest = 4;
    club.RunUntil([&] {
        nearest = std::min(nearest, Distance(at, bea.transform->Position()));
        return !bea.movementController->IsOnWayTo(beyond);
    });
    EXPECT_GT(nearest, 0.8f);
    EXPECT_LT(bea.transform->Position().x, at.x) << "she has got past";
}

TEST(SplashZone, TheMushroomRainsOnWhileAnotherDollBathes) {
    SplashZone club;
    ActivityTaker& pool = *club.At("Pool").Get<ActivityTaker>();
    auto &ana = club.Bring("Pool"), &bea = club.Bring("Pool");
    bea.wishController->SetWishedTaker(pool); // so she stays for longer
    for (auto* doll : {&ana, &bea}) ASSERT_TRUE(club.Carry(*doll, pool));
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    club.Run(2);
    ASSERT_TRUE(bea.IsOnTaker());
    EXPECT_TRUE(club.Sprays("Mushroom/Water"));
}

TEST(SplashZone, InHerBuoySheStaysInThePoolWhileAnotherDollIsBroughtOne) {
    SplashZone club;
    auto &ana = BringWithBuoy(club, 0), &ben = club.Bring(0);
    ASSERT_TRUE(club.Carry(ana, club.At("Pool")) && club.Carry(ben, club.At("Pool")));
    club.meanwhile = [&] {
        club.Move(Engine::Fingers::All().front().position + Vec2{0, 100});
        club.Run(8);
    };
    EXPECT_TRUE(club.Carry("/Zones/River/CoralBuoy", ben));
    EXPECT_TRUE(ana.IsOnTaker() && ben.IsOnTaker());
}

TEST(SplashZone, ADollWhoPassesAPoolBathes) {
    for (const char* pool : {"Pool", "AerobicPool"}) {
        SplashZone club;
        const auto& place = club.At(pool).Get<ActivityTaker>();
        auto& ana = club.Bring(place->transform->Position().x - 4);
        ana.movementController->SetOnPosition(ana.transform->Position() + Vec3{0, 4});
        ana.raycaster->Checking(1);
        EXPECT_TRUE(club.RunUntil([&] { return ana.activityComponent->currentTaker == place; }, 12)) << pool;
    }
}

TEST(SplashZone, AFingerTakesHerOffEachPlaceUnpaid) {
    for (const Stop& stop : stops) {
        SCOPED_TRACE(stop.place);
        SplashZone club;
        ActivityTaker& place = *club.At(stop.place).Get<ActivityTaker>();
        auto& ana = club.Bring(place.transform->Position().x * 0.8f); // within the zone
        const int before = club.Diamonds();
        for (const double seconds : {0.1, 2.0}) {
            ana.wishController->SetWishedTaker(place);
            ASSERT_TRUE(club.Carry(ana, place));
            club.Run(seconds);
            club.CarryTo(ana, {2, -4});
            ExpectDryOnThePromenade(ana);
            EXPECT_TRUE(club.WalksOn(ana));
        }
        ana.ActivateBlockingMode();
        club.Run(11);
        EXPECT_EQ(club.Diamonds(), before);
    }
}

TEST(Pools, DollsFloatWhereTheyFellInAndClimbOutAtTheNearestBank) {
    SplashZone club;
    const Vec2 middle = club.At("Pool").transform->Position();
    const struct {
        Vec2 finger, feet; ///< from the middle
        const char* bank;
    } drops[] = {{{-5, 3}, {-3.5f, 0.4f}, "Bank1"},
                 {{0.5f, 1.5f}, {0.5f, 0.28f}, "Bank2"},
                 {{4.5f, -1}, {3.5f, -0.7f}, "Bank3"}};
    std::vector<Ref<PersonageController>> dolls;
    for (const auto& drop : drops) dolls.push_back(&club.Bring(middle.x + drop.feet.x));
    for (size_t i = 0; i < dolls.size(); ++i) {
        club.CarryTo(dolls[i], middle + drops[i].finger);
        EXPECT_LT(Distance(Vec2(dolls[i]->transform->Position()), middle + drops[i].feet), 0.15f) << i;
        EXPECT_TRUE(Shows(*dolls[i], "Rings"));
    }
    for (size_t i = 0; i < dolls.size(); ++i) {
        ASSERT_TRUE(club.RunUntil([&] { return !dolls[i]->IsOnTaker(); }));
        const Vec3 bank = club.At("Pool").Find(drops[i].bank)->transform->Position();
        EXPECT_LT(Distance(dolls[i]->transform->Position(), bank), 0.1f) << i;
    }
}

TEST(Pools, WhoIsLetGoOnTheFlamingoOrAnywhereOverItsWaterStandsInTheWater) {
    SplashZone club;
    const auto& pool = club.At("AerobicPool").Get<ActivityTaker>();
    const Vec2 middle = pool->transform->Position();
    const auto isWater = [](Vec2 point) {
        return std::ranges::any_of(Engine::Physics::At(point),
                                   [](const auto& one) { return one->object->tag == "Water"; });
    };
    for (const Vec2 finger : {Vec2(0, 3),
                              {2.8f, 1.4f},
                              {3.7f, 0.2f},
                              {2.6f, -1.2f},
                              {0, -1.6f},
                              {-2.6f, -1.2f},
                              {-3.7f, 0.2f},
                              {-2.8f, 1.4f}}) {
        SCOPED_TRACE(Text(finger.x, ", ", finger.y));
        auto& ana = club.Bring(middle.x);
        club.CarryTo(ana, middle + finger);
        EXPECT_EQ(ana.activityComponent->currentTaker, pool);
        EXPECT_TRUE(isWater(ana.object->Find("WaterMask")->transform->Position()));
    }
}

TEST(Pools, ADrinkStaysOnLand) {
    for (const char* pool : {"Pool", "AerobicPool"}) {
        SplashZone club;
        auto& ana = club.Bring(9.f);
        Activity& soda = *club.At("Bar/Soda").Get<Activity>();
        ASSERT_TRUE(club.Carry(soda, ana));
        ASSERT_TRUE(club.Carry(ana, club.At(pool)));
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
        EXPECT_FALSE(ana.takerComponent->IsCanUsed(soda));
    }
}

TEST(Pools, SheWearsHerBuoyInTheWaterAndKeepsItOnlyAfterAWish) {
    for (const char* name : {"Pool", "AerobicPool"}) {
        SCOPED_TRACE(name);
        SplashZone club;
        auto& pool = *club.At(name).Get<ActivityTaker>();
        const auto reach = Buoy().Get<Engine::Collider>();
        auto& ana = BringWithBuoy(club, -10);
        for (const bool wishes : {true, false}) {
            if (wishes) ana.wishController->SetWishedTaker(pool);
            ASSERT_TRUE(club.Carry(ana, pool));
            EXPECT_TRUE(ana.isNeedLifeBuoy && AreLegsFaded(ana));
            EXPECT_FALSE(reach->IsEnabled());
            ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
            ExpectDryOnThePromenade(ana);
            EXPECT_EQ(ana.isNeedLifeBuoy, wishes);
            EXPECT_TRUE(reach->IsEnabled());
            EXPECT_TRUE(club.WalksOn(ana));
        }
    }
}

TEST(Pools, SheStaysInTheWaterWhileSheIsGivenABuoyAndLosesItAgain) {
    SplashZone club;
    auto& ana = club.Bring(0.f);
    Activity& buoy = Buoy();
    club.CarryTo(buoy, {-1, -4});
    ASSERT_TRUE(club.Carry(ana, club.At("Pool")));
    ASSERT_TRUE(club.Carry(buoy, ana));
    EXPECT_TRUE(AreLegsFaded(ana));
    club.CarryTo(buoy, {-1, -4});
    EXPECT_TRUE(!ana.isNeedLifeBuoy && AreLegsFaded(ana));
    EXPECT_FALSE(club.WalksOn(ana));
    club.CarryTo(ana, {4, -4});
    ExpectDryOnThePromenade(ana);
}

TEST(Pools, ABuoyThatSheGetsInTheWaterKeepsHerThereForHalfAMinuteAtMost) {
    SplashZone club;
    auto& ana = club.Bring(0.f);
    Activity& buoy = Buoy();
    club.CarryTo(buoy, {-1, -4});
    ASSERT_TRUE(club.Carry(ana, club.At("Pool")));
    ASSERT_TRUE(club.Carry(buoy, ana));
    const auto isOut = [&] { return !ana.IsOnTaker(); };
    EXPECT_FALSE(club.RunUntil(isOut, 19));
    EXPECT_TRUE(club.RunUntil(isOut, 12));
    EXPECT_TRUE(club.WalksOn(ana));
}

TEST(Pools, WhoeverIsDroppedOnTheBeachBarStandsBesideTheOthers) {
    SplashZone club;
    const Vec2 roof = Vec2(club.At("Bar").transform->Position()) + Vec2{0.5f, 4.2f};
    std::vector<PersonageController*> dolls;
    for (const float x : {9.f, 11.f, 18.f}) {
        dolls.push_back(&club.Bring(x));
        club.CarryTo(*dolls.back(), roof);
    }
    for (const auto* doll : dolls) EXPECT_TRUE(Aim::At(*doll->object));
}

TEST(Pools, WhoClimbsOutBehindAnotherIsNotShovedBackOverTheEdge) {
    SplashZone club;
    auto &ana = club.Bring(0.f), &bea = club.Bring(3.f);
    ASSERT_TRUE(club.Carry(ana, club.At("Pool")));
    ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
    bea.KillAllMovements();
    bea.EnableObstaclesDetectionCollider(true);
    bea.movementController->SetOnPosition(ana.transform->Position() - Vec3(0, 0.3f, 0));
    club.Run(1.5);
    ExpectDryOnThePromenade(ana);
}

TEST(SplashZone, WhoWalksUnderTheShowerWithABuoyPutsItDownAndStaysHerTime) {
    SplashZone club;
    club.framesPerSecond = 60; // else she may stroll another way
    auto& shower = *club.At("Shower").Get<ActivityTaker>();
    auto& ana = BringWithBuoy(club, -13);
    ana.raycaster->activityRaycasted.Raise(shower);
    EXPECT_TRUE(club.RunUntil([&] { return ana.IsOnTaker(); }, 10));
    EXPECT_FALSE(ana.isNeedLifeBuoy);
    EXPECT_FALSE(club.WalksOn(ana));
}

TEST(SplashZone, ADollLetGoOnTheSeatOfTheFrontLoungerLiesDown) {
    SplashZone club;
    auto& ana = club.Bring(-13.f);
    club.CarryTo(ana, club.At("FrontLounger/Sit").transform->Position());
    EXPECT_TRUE(ana.IsOnTaker());
}

TEST(Pools, SheIsDryWhenTheNextPlaceHasHerOrTheClubLetsHerGo) {
    SplashZone club;
    auto& ana = club.Bring(club.At("AerobicPool"));
    auto &aerobic = *club.At("AerobicPool").Get<ActivityTaker>(),
         &pool = *club.At("Pool").Get<ActivityTaker>();
    ASSERT_TRUE(club.Carry(ana, aerobic));
    EXPECT_TRUE(Shows(ana, "Foam") && Shows(ana, "WaterMask"));
    ana.Get<PersonageHillsActionController>()->SetInPool(aerobic, pool);
    club.Run(4.5);
    EXPECT_EQ(ana.activityComponent->currentTaker, &pool);
    EXPECT_FALSE(Shows(ana, "Foam") || ana.movementController->isMoving);
    EXPECT_FALSE(ana.object->Find("Feet")->Get<Engine::Collider>()->IsEnabled()) << "she is in nobody's way";
    ana.ResetActions();
    EXPECT_FALSE(Shows(ana, "Rings"));
}

TEST(Obstacle, WhoStandsBesideTheBeachBarHidesNoneOfItsDrinks) {
    SplashZone club;
    for (const float side : {-0.8f, 0.8f})
        club.CarryTo(club.Bring(club.At("Bar")),
                     Vec2(club.At("Bar").transform->Position()) + Vec2{side, 4.2f});
    for (const char* drink : {"Cocktail", "Fresh", "Soda"}) {
        const Object& glass = club.At(Text("Bar/", drink));
        const Vec2 middle = glass.transform->Position();
        EXPECT_EQ(World::Find<TouchChecker>()->ThingAt(middle), &glass) << drink;
    }
}

TEST(Obstacle, PutsHerBesideItWhereSheWaitsForAFinger) {
    SplashZone club;
    auto& ana = club.Bring(club.At("Bar"));
    club.CarryTo(ana, Vec2(club.At("Bar").transform->Position()) + Vec2{1, 4.2f});
    EXPECT_LT(Distance(ana.transform->Position(), club.At("Bar/Right").transform->Position()), 0.01f);
    EXPECT_FALSE(club.WalksOn(ana));
    club.CarryTo(ana, {4, -4});
    EXPECT_TRUE(club.WalksOn(ana));
}

TEST(Obstacle, WithABuoySheWalksOnAndCanBePutThereAgain) {
    SplashZone club;
    auto& ana = BringWithBuoy(club, 6);
    for (int time = 0; time < 2; ++time) {
        club.CarryTo(ana, Vec2(club.At("Bar").transform->Position()) + Vec2{1, 4.2f});
        EXPECT_LT(Distance(ana.transform->Position(), club.At("Bar/Right").transform->Position()), 0.01f);
        EXPECT_TRUE(club.WalksOn(ana) && ana.isNeedLifeBuoy);
        ana.wishController->StartWish();
        club.Run(0.1);
        EXPECT_TRUE(ana.wishController->IsReady()) << "she is free, and wishes as ever";
    }
}

} // namespace
} // namespace Location::WaterClub
