#include "../LagoonZone.h"

#include "clubs/sport_water/water/balloons/BaloonsCreator.h"
#include "clubs/sport_water/water/balloons/HeliosRope.h"
#include "location/core/Aim.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location::WaterClub {
namespace {

constexpr const char* hiss = "SFX_balloon_inflated_loop";

struct Stand : LagoonZone {
    Ref<Object> balloon = &At("Balloons/Coral");
    Object &skin = At("Balloons/Coral/Skin"), &string = At("Balloons/Coral/String");
    const Vec2 hook = Where("Balloons/Coral");

    Stand() { LookAt(hook); }
    static size_t Count() { return World::FindAll<MainBaloonController>().size(); }
    bool Fill() {
        return Carry(skin, At("Tank")) && RunUntil([] { return !IsHeard(hiss); }, 5);
    }
    bool FliesAway() {
        return RunUntil([&] { return !balloon; }, 5);
    }
};

TEST(Balloons, TheTankFillsOneAtATimeWhichThenStaysOnItsString) {
    Stand club;
    EXPECT_THROW(club.CarryTo(club.string, club.hook), std::exception) << "a limp one has no string yet";
    ASSERT_TRUE(club.Carry(club.skin, club.At("Tank")));
    club.CarryTo(club.At("Balloons/Gold/Skin"), club.Where("Tank") + Vec2{0, 1});
    EXPECT_FALSE(club.At("Balloons/Gold/Skin").Get<MovableActivity>()->currentTaker);
    EXPECT_TRUE(club.IsHeard(hiss));
    club.Run(10);
    EXPECT_FALSE(club.IsHeard(hiss));
    EXPECT_NEAR(club.skin.transform->Position().y - club.string.transform->Position().y, 2, 0.2);
    EXPECT_TRUE(club.Carry(club.At("Balloons/Gold/Skin"), club.At("Tank")));
}

TEST(Balloons, EachOfSeveralFullOnesIsFoundAtItsBow) {
    Stand club;
    const auto balloons = club.At("Balloons").Children();
    for (Object* one : balloons) {
        ASSERT_TRUE(club.Carry(*one->Find("Skin"), club.At("Tank")));
        ASSERT_TRUE(club.RunUntil([&] { return !club.IsHeard(hiss); }, 5));
    }
    club.Run(1);
    for (Object* one : balloons) {
        const Ref<Object> string = one->Find("String");
        EXPECT_EQ(World::Find<TouchChecker>()->ThingAt(string->transform->Position()), string) << one->name;
    }
}

TEST(Balloons, ALimpOneFallsToTheFloorAlsoOverADoll) {
    Stand club;
    auto& ana = club.Bring(club.hook.x - 6);
    club.CarryTo(club.skin, Vec2(ana.transform->Position()) + Vec2{0, 3});
    club.Run(2);
    EXPECT_FALSE(ana.isStartActivity);
    const float y = club.skin.transform->Position().y;
    EXPECT_TRUE(y < -2 && y > -5) << y;
    EXPECT_TRUE(club.Fill());
}

TEST(Balloons, OneThatIsLetGoFliesAwayAndANewOneHangsInItsPlace) {
    Stand club;
    const size_t before = club.Count();
    ASSERT_TRUE(club.Fill());
    club.CarryTo(club.string, club.hook + Vec2{-8, 0});
    EXPECT_TRUE(club.FliesAway());
    EXPECT_EQ(club.Count(), before);
    Object& fresh = *club.At("Balloons").Children().back();
    EXPECT_LT(Distance(Vec2(fresh.transform->Position()), club.hook), 0.01);
    EXPECT_TRUE(club.Carry(*fresh.Find("Skin"), club.At("Tank")));
}

TEST(Balloons, ItGoesFromDollToDollWithoutANewOneUntilSheIsPickedUp) {
    Stand club;
    const size_t before = club.Count();
    ASSERT_TRUE(club.Fill());
    auto& ana = club.Bring(club.hook.x - 9);
    const int diamonds = club.Diamonds();
    ana.wishController->wishedType = WishType::WANT_BALLOON;
    ASSERT_TRUE(club.Carry(club.string, ana));
    auto& ben = club.Bring(club.hook.x - 2);
    club.Run(2);
    ASSERT_TRUE(club.Carry(club.string, ben));
    club.Run(6);
    EXPECT_EQ(club.Diamonds() - diamonds, 5);
    EXPECT_EQ(club.Count(), before + 1);
    ASSERT_TRUE(club.balloon);
    EXPECT_NEAR(club.skin.transform->Position().x, ben.transform->Position().x, 2);
    EXPECT_NEAR(club.skin.transform->WorldScale().y, 1, 0.01);

    club.CarryTo(ben, club.hook + Vec2{-4, -3});
    EXPECT_TRUE(club.FliesAway());
}

TEST(Balloons, AFingerOnItsStringCatchesOneThatADollLetsGoOf) {
    Stand club;
    ASSERT_TRUE(club.Fill());
    auto& ana = club.Bring(club.hook.x - 9);
    auto& ben = club.Bring(club.hook.x - 2);
    ASSERT_TRUE(club.Carry(club.string, ana));
    const size_t before = club.Count();
    const Engine::Spot end = club.InView(club.string);
    club.Press(end);
    ana.BreakAllActivities();
    club.Run(0.3);
    club.Move(end.screen + Vec2{60, 0});
    club.Move(*Aim::ToDrop(*club.string.Get<MovableActivity>(), *ben.takerComponent));
    club.Release();
    EXPECT_TRUE(ben.takerComponent->IsHasActivities());
    EXPECT_EQ(club.Count(), before);
}

} // namespace
} // namespace Location::WaterClub
