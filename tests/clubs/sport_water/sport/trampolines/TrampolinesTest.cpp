#include "RealClub.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

class Trampolines : public testing::Test {
protected:
    static Object& At(std::string_view path) {
        return *Engine::World::FindObject("/Zones/Trampoline")->Find(path);
    }
    static Vec2 Where(std::string_view path) { return At(path).transform->Position(); }
    static bool IsBouncingHeard() {
        return bool(LocationSounds::GetActionSound(ActionsTypes::FLOOR_JUMP, 1));
    }
    std::string Move() const { return ana.GetBelow<Engine::SkeletonPlayer>()->Playing(); }

    float SecondsUntilSheIsOff() {
        const double start = Engine::Time::Now();
        club.RunUntil([&] { return !ana.IsOnTaker(); }, 12);
        return float(Engine::Time::Now() - start);
    }
    /// How far the liveliest of these things goes up and down in that time.
    float Hop(std::initializer_list<const char*> things, float seconds) {
        std::map<const char*, std::vector<float>> heights;
        club.RunUntil(
            [&] {
                for (const char* thing : things) heights[thing].push_back(Where(thing).y);
                return false;
            },
            seconds);
        float most = 0;
        for (const auto& [thing, ys] : heights)
            most = std::max(most, std::ranges::max(ys) - std::ranges::min(ys));
        return most;
    }
    float HopOfPillows() { return Hop({"Big/Pen/Heart", "Big/Pen/Star", "Big/Pen/Square"}, 2); }

    RealClub club{LocationType::SPORT_CLUB};
    PersonageController& ana = club.Bring(At("Big"));
};

TEST_F(Trampolines, SheBouncesLongerIfSheWishedForItAndPaysOnce) {
    struct Case {
        const char* place;
        bool isWished;
        float seconds;
    };
    for (const auto& [place, isWished, seconds] : {Case{"Small", false, 3},
                                                   {"Small", true, 4},
                                                   {"Big", false, 3},
                                                   {"Big", true, 4},
                                                   {"Blue", false, 6.7f},
                                                   {"Blue", true, 6.7f}}) {
        SCOPED_TRACE(Text(place, isWished ? ", wished" : ""));
        const int before = club.Diamonds();
        ana.wishController->EndWish();
        if (isWished) ana.wishController->SetWishedTaker(*At(place).Get<ActivityTaker>());
        ASSERT_TRUE(club.Carry(ana, At(place)));
        const bool bounces = place != std::string_view("Blue");
        EXPECT_EQ(IsBouncingHeard(), bounces);
        EXPECT_EQ(Move().starts_with("trampoline"), bounces);
        EXPECT_NEAR(SecondsUntilSheIsOff(), seconds, 0.3);
        club.Run(1.5);
        EXPECT_FALSE(IsBouncingHeard() || ana.activityComponent->isOnExceptionTaker);
        EXPECT_EQ(club.Diamonds(), before + (isWished ? PersonageController::wishReward : 0));
    }
}

TEST_F(Trampolines, SheCanBeTakenOffAtAnyMoment) {
    for (const auto& [place, after] : {std::pair{"Small", 0.5f},
                                       {"Big", 0.1f},
                                       {"Big", 1.5f},
                                       {"Blue", 1.f},
                                       {"Blue", 4.f},
                                       {"Blue", 0.1f}}) {
        SCOPED_TRACE(Text(place, " after ", after));
        ASSERT_TRUE(club.Carry(ana, At(place)));
        club.Run(after);
        club.CarryTo(ana, Where("Pit") + Vec2{0, 0.5f});
        club.Run(1.5);
        EXPECT_FALSE(ana.IsOnTaker() || IsBouncingHeard() || Move().starts_with("trampoline"));
        EXPECT_EQ(ana.Get<Engine::SortingGroup>()->Order(), 0);
        EXPECT_LT(HopOfPillows(), 0.02);
        EXPECT_LT(Hop({"Small/Mat/Cloth", "Big/Mat/Cloth", "Blue/Frame/Mat/Cloth"}, 1), 0.001);
        EXPECT_LT(ana.transform->Position().y, -2);
    }
}

TEST_F(Trampolines, ThePillowsHopOnlyWhileSheDoes) {
    club.Run(1);
    EXPECT_LT(HopOfPillows(), 0.02);
    for (int round = 0; round < 2; ++round) {
        ASSERT_TRUE(club.Carry(ana, At("Big")));
        club.Run(0.9); // past their first hop
        EXPECT_GT(HopOfPillows(), 0.4);
        club.Run(2);
        EXPECT_LT(HopOfPillows(), 0.02);
    }
}

TEST_F(Trampolines, TheBlueOneThrowsHerOntoTheTowerAndSheLandsAmongTheCubes) {
    ASSERT_TRUE(club.Carry(ana, At("Blue")));
    club.Run(4);
    EXPECT_LT(Distance(Vec2(ana.transform->Position()), Where("Tower/Top")), 0.01);
    club.Run(2.3);
    EXPECT_GT(Hop({"Pit/Pen/1", "Pit/Pen/2", "Pit/Pen/3", "Pit/Pen/4"}, 1), 0.4);
    EXPECT_LT(Distance(Vec2(ana.transform->Position()), Where("Pit/Landing")), 0.2);
}

TEST_F(Trampolines, SheLandsOnTheTowerBesideWhoSitsThere) {
    auto& ben = club.Bring(At("Tower"));
    ASSERT_TRUE(club.Carry(ben, At("Tower/Cloud")));
    ASSERT_TRUE(club.Carry(ana, At("Blue")));
    club.Run(4);
    EXPECT_TRUE(ana.IsOnTaker() && ben.IsOnTaker());
    EXPECT_GT(ana.transform->Position().x - ben.transform->Position().x, 1.5f);
}

TEST_F(Trampolines, WhatIsTappedHopsAndStaysInThePicture) {
    for (const char* thing : {"Big/Pen/Heart", "Pit/Pen/6"}) {
        club.Touch(At(thing));
        const float hop = Hop({thing}, 2);
        EXPECT_GT(hop, 0.4) << thing;
        EXPECT_LT(hop, 1.5) << thing;
    }
}

TEST_F(Trampolines, PillowsAndCubesAreCarriedAndFindHome) {
    for (const auto& [thing, pen] : {std::pair{"Big/Pen/Heart", "Big/Pen"}, {"Pit/Pen/6", "Pit/Pen"}}) {
        SCOPED_TRACE(thing);
        Object& prop = At(thing);
        ASSERT_TRUE(club.Carry(prop, ana));
        club.Run(1);
        club.CarryTo(prop, Where("Entrance") + Vec2{0, 6});
        club.Run(3);
        EXPECT_FALSE(ana.takerComponent->IsHasActivities());
        EXPECT_LT(Distance(Vec2(prop.transform->Position()), Where(pen)), 3.5);
        EXPECT_GT(prop.transform->Position().y, Where(pen).y);
    }
}

TEST_F(Trampolines, APillowInAnotherDollsHandDoesNotHop) {
    Object& pillow = At("Big/Pen/Heart");
    ASSERT_TRUE(club.Carry(pillow, club.Bring(At("Tower"))));
    const Vec3 inHand = pillow.transform->LocalPosition();
    ASSERT_TRUE(club.Carry(ana, At("Big")));
    club.Run(2);
    EXPECT_LT(Distance(pillow.transform->LocalPosition(), inHand), 0.05);
}

TEST_F(Trampolines, ABalloonStaysWhereItIsLetGoWithinItsOwnBounds) {
    Object& balloon = At("Balloons/Star");
    const Vec2 home = balloon.transform->Position();
    const auto at = [&] { return Vec2(balloon.transform->Position()); };
    const Vec2 onHer = Vec2(ana.transform->Position()) + Vec2{0, 2};
    club.CarryTo(balloon, onHer);
    club.Run(1);
    EXPECT_LT(Distance(at(), onHer), 0.1);
    EXPECT_FALSE(ana.takerComponent->IsHasActivities());

    club.Press(club.InView(balloon));
    club.Move({1270, 715}); // into the upper right corner: the view goes along
    club.Run(6);
    club.Release();
    EXPECT_LT(Distance(at(), Vec2{76, 5.4f}), 0.01); // other things end at a height of 5

    club.Touch(balloon);
    club.Run(1);
    EXPECT_LT(Distance(at(), home), 0.01);
}

} // namespace Location::SportClub
