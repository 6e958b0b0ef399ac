#include "../RiverZone.h"

#include "clubs/sport_water/water/river/WaterLongPool.h"
#include "framework/audio/AudioController.h"

namespace Location::WaterClub {
namespace {

using enum ActivityType;

TEST(River, ARiderJoinsTheWayAfterTheNearestPoint) {
    RiverZone club;
    auto& way = *club.river.Get<WaterLongPoolController>();
    const std::vector<Vec3> all = way.GetMainPath();
    ASSERT_EQ(all.size(), 200u);
    for (const auto [nearest, first] : {std::pair(0, 1), {120, 121}, {198, 199}, {199, 199}}) {
        EXPECT_EQ(way.GetTargetPath(all[size_t(nearest)]), std::vector(all.begin() + first, all.end()));
        EXPECT_EQ(way.StartIndex(), first);
    }
}

// It is wider than the picture, and its middle may be far outside.
TEST(River, SplashesAsLoudAtItsEndsAsInItsMiddle) {
    for (const float side : {-1.f, 1.f}) {
        RiverZone club;
        const Vec3 middle = club.river.transform->Position();
        auto& ana = club.Bring(middle.x + side * 18);
        club.LookAt(middle + Vec3{side * 22, 0});
        club.CarryTo(ana, middle + Vec3{side * 16, 2});
        const auto effects = KOZ::AudioController::GetGroup(KOZ::StreamGroup::FX);
        EXPECT_EQ(effects->GetPlaying("SFX_water_jump").Volume(), 1);
    }
}

TEST(River, SheRidesLapAfterLapBehindTheSceneryUntilAFingerTakesHerOut) {
    struct Float {
        const char* name;
        ActivityType kind;
        const char *upright, *low;
    };
    struct Station {
        float x; // in the zone
        const char* layer;
        bool isLow;
    };
    for (const Float& it : {Float{"CoralBuoy", LIFE_BUOY, "snake_moveFrd", "snake_moveFrd"},
                            {"VioletSup", SUB_BOARD, "swim_sup_board_standing", "swim_sup_board_sit"},
                            {"PinkSurf", SERF_BOARD, "swim_surf_board_standing", "swim_surf_board_lying"}}) {
        SCOPED_TRACE(it.name);
        RiverZone club;
        auto& ana = club.ana;
        const Object& held = club.At(it.name);
        const Vec2 home = club.Where(held);
        ASSERT_TRUE(club.Give(it.name));
        const int before = club.Diamonds();
        const Vec3 sizeAshore = ana.transform->Scale();
        ana.wishController->SetWishedTaker(club.river);
        ASSERT_TRUE(club.Carry(ana, club.river));
        EXPECT_TRUE(club.IsHeard("SFX_water_jump"));
        EXPECT_EQ(ana.object->Find("Rings")->IsActive(), it.kind == LIFE_BUOY);

        const auto x = [&] { return ana.transform->Position().x - club.river.transform->Position().x; };
        ASSERT_TRUE(club.RunUntil([&] { return x() < -18; }, 40));
        EXPECT_FALSE(club.IsSeen(held) || club.IsSeen(*ana.object->Find("Shadow")));
        for (const Station& station : {Station{-17, "Default", true},
                                       {-14, "OverDefault", false},
                                       {-12.5f, "Default", true},
                                       {-6.5f, "Default", true},
                                       {-3.3f, "Default", true},
                                       {4.4f, "Default", true},
                                       {8, "OverDefault", false},
                                       {10.6f, "Default", true},
                                       {14, "Default", true},
                                       {17, "OverDefault", false}}) {
            ASSERT_TRUE(club.RunUntil([&] { return x() >= station.x; }));
            EXPECT_EQ(ana.Get<Engine::SortingGroup>()->Layer(), station.layer) << station.x;
            EXPECT_EQ(club.Playing(), station.isLow ? it.low : it.upright) << station.x;
        }
        EXPECT_EQ(club.Diamonds() - before, PersonageController::wishReward);

        ASSERT_TRUE(club.RunUntil([&] { return x() > -14 && x() < 0; }));
        club.Snatch(*ana.object, 2);
        EXPECT_FALSE(ana.IsOnTaker() || ana.object->Find("Rings")->IsActive());
        EXPECT_EQ(ana.Get<Engine::SortingGroup>()->Layer(), "Default");
        EXPECT_TRUE(club.WalksOn(ana));
        EXPECT_EQ(ana.transform->Scale(), sizeAshore);
        EXPECT_LE(ana.transform->Position().y, LocationController::PersonageArea().yMAX);
        EXPECT_EQ(club.Holds(it.kind), it.kind == LIFE_BUOY);
        if (it.kind == LIFE_BUOY) continue;
        EXPECT_TRUE(club.IsSeen(held));
        EXPECT_LT(Distance(club.Where(held), home), 0.01f);
    }
}

TEST(River, WhoIsPutInWhereAnotherOneFloatsRidesBesideHer) {
    RiverZone club;
    auto& ben = club.Bring(-44.f);
    ASSERT_TRUE(club.Give("CoralBuoy"));
    ASSERT_TRUE(club.Carry(club.At("GoldBuoy"), ben));
    ASSERT_TRUE(club.Carry(club.ana, club.river));
    club.LookAt(club.Where(*club.ana.object));
    club.CarryTo(ben, club.Where(*club.ana.object) + Vec2{0, 1});
    ASSERT_TRUE(ben.IsOnTaker());
    for (int look = 0; look < 90; ++look, club.Run(1))
        ASSERT_GT(Distance(club.Where(*club.ana.object), club.Where(*ben.object)), 1.5f) << look << " s";
}

TEST(River, AnIceCreamTakesHerOffHerBoardAsLargeAsBefore) {
    RiverZone club;
    const Vec3 sizeAshore = club.ana.transform->Scale();
    ASSERT_TRUE(club.Give("VioletSup"));
    ASSERT_TRUE(club.Carry(club.ana, club.river));
    club.Run(3);
    ASSERT_LT(club.ana.transform->Scale().y, sizeAshore.y);
    club.Tap(club.InView(club.ana)); // she hops meanwhile
    club.Frame();
    for (const auto& thing : World::FindAll<MovableActivity>())
        if (thing->activityType == ActivityType::ICE_CREAM) {
            EXPECT_TRUE(club.ana.takerComponent->IsCanBeStanded(*thing));
            club.ana.takerComponent->SetActivity(*thing);
            break;
        }
    club.Run(1);
    EXPECT_FALSE(club.Rides());
    EXPECT_EQ(club.ana.transform->Scale(), sizeAshore);
}

TEST(River, WithoutAFloatSheIsRefusedUnpaidAndShowsWhatSheNeeds) {
    for (const auto& [place, paysWithBuoy] :
         {std::pair{"Stream", PersonageController::wishReward}, {"LeftJump", 0}}) {
        SCOPED_TRACE(place);
        RiverZone club;
        auto& ana = club.ana;
        const int before = club.Diamonds();
        ana.wishController->SetWishedTaker(club.river);
        club.Carry(ana, club.At(place));
        EXPECT_FALSE(ana.IsOnTaker() || ana.activityComponent->currentTaker);
        EXPECT_LE(ana.transform->Position().y, LocationController::PersonageArea().yMAX);
        EXPECT_TRUE(ana.IsWishCloudShowed());
        EXPECT_TRUE(club.WalksOn(ana));
        EXPECT_EQ(club.Diamonds(), before);
        ASSERT_TRUE(club.Give("CoralBuoy"));
        EXPECT_TRUE(club.Carry(ana, club.At(place)));
        EXPECT_EQ(club.Diamonds() - before, paysWithBuoy);
    }
}

TEST(Bridge, ShowsWhoHasNoBuoyForAWhileThatSheNeedsOne) {
    for (const bool isWishing : {true, false}) {
        RiverZone club;
        if (isWishing) club.ana.wishController->SetWishedTaker(club.river);
        club.Carry(club.ana, club.At("LeftJump"));
        club.ana.KillAllMovements(); // it would go at once in another zone
        EXPECT_FALSE(club.RunUntil([&] { return !club.ana.IsWishCloudShowed(); }, 39));
        EXPECT_TRUE(club.RunUntil([&] { return !club.ana.IsWishCloudShowed(); }, 2));
    }
}

TEST(Bridge, SheJumpsIntoTheRiverOnEitherSide) {
    RiverZone club;
    ASSERT_TRUE(club.Give("CoralBuoy"));
    for (const auto [name, aside] :
         {std::pair("LeftJump", -2.5f), {"RightJump", 2.5f}, {"LeftJump", -2.5f}}) {
        const int before = club.Diamonds();
        club.ana.wishController->SetWishedTaker(club.river);
        ASSERT_TRUE(club.Carry(club.ana, club.At(name)));
        const double since = club.Played();
        ASSERT_TRUE(club.RunUntil([&] { return club.Rides(); }, 4));
        EXPECT_NEAR(club.Played() - since, 2.7, 0.25);
        EXPECT_LT(Distance(club.Where(*club.ana.object), club.Where(club.At(name)) + Vec2(aside, 2)), 0.15f);
        EXPECT_EQ(club.Diamonds(), before);
        club.Snatch(*club.ana.object, 2);
    }
}

TEST(Bridge, TakenOffBeforeSheLandsSheLosesHerBuoyAndStaysDry) {
    RiverZone club;
    for (const double after : {0.1, 1.5, 2.3}) {
        SCOPED_TRACE(after);
        ASSERT_TRUE(club.Give("CoralBuoy"));
        ASSERT_TRUE(club.Carry(club.ana, club.At("RightJump")));
        club.Run(after);
        club.Snatch(*club.ana.object, 2);
        EXPECT_FALSE(club.RunUntil([&] { return club.ana.IsOnTaker(); }, 3));
        EXPECT_FALSE(club.Holds(LIFE_BUOY));
    }
}

} // namespace
} // namespace Location::WaterClub
