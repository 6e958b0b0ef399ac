/*
 * Works the bar with a finger: fruit goes into the blender, the mixed drink into a glass and the
 * glass to a doll, while snacks, table and bin are tried beside it. A tap on the base opens the
 * shut jug, and the next one shuts it and mixes if there is fruit inside. A prepared jug can then
 * be poured, which empties it for another round. Things return to their start positions after use,
 * and the tests lean on this to repeat their steps.
 */
#include "RealClub.h"
#include "clubs/dance_draw/dance/bar/BlenderParts.h"
#include "location/life/wishes/PersonageWishController.h"

#include <random>

namespace Location::RurerEdar {
namespace {

using Engine::SpriteRenderer;

struct Bar : testing::Test {
    // Compares with the start position that the thing itself keeps, allowing 0.01 for rounding and
    // the end of a movement.
    static bool IsAtHome(const MovableActivity& thing) {
        return Distance(thing.transform->Position(), thing.startPosition) < 0.01f;
    }
    Object& At(const std::string& path) { return *World::FindObject("/Zones/Bar/" + path); }
    bool IsInJug(const std::string& fruit) {
        return At("Counter/Blender/Jug/Look/" + fruit).Get<SpriteRenderer>()->IsShown();
    }
    void TapBase() { club.Touch(At("Counter/Blender/Base")); }
    void TapLid() { club.Touch(At("Counter/Blender/Jug/Top")); }
    // Expects the lid to be down, because the tap on the base toggles it. Leaves it open with the
    // fruit inside, so another tap on the base starts the mixing.
    void Fill(const std::string& fruit = "Banana") {
        TapBase();
        club.Carry(At("Counter/" + fruit), At("Counter/Blender/Jug/Opening"));
    }
    void Mix() {
        Fill();
        TapBase();
        club.Run(0.7);
        // Mixing is over within 0.7 s. On failure the assertion leaves only Mix, not the test that
        // called it.
        ASSERT_TRUE(blender.IsPrepared());
    }

    // Must stay before the references: members are initialised in the order of their declaration,
    // and the lookups below need the club's objects to exist.
    RealClub club{LocationType::DANCE_CLUB};
    BlenderController& blender = *At("Counter/Blender/Jug").Get<BlenderController>();
    BlenderActivity& jug = *At("Counter/Blender/Jug").Get<BlenderActivity>();
    MovableActivity& glass = *At("Counter/PinkGlass").Get<MovableActivity>();
};

TEST_F(Bar, EachFruitGoesIntoTheJugAgainAndAgain) {
    for (int round = 0; round < 2; ++round) {
        TapBase();
        for (const std::string name : {"Strawberry", "Banana", "Orange", "Grapes", "Melon"}) {
            auto& fruit = *At("Counter/" + name).Get<MovableActivity>();
            // In the second round this also proves that the pouring at the end of the first has
            // emptied the jug.
            EXPECT_FALSE(IsInJug(name)) << name;
            club.Carry(fruit, At("Counter/Blender/Jug/Opening"));
            EXPECT_TRUE(RealClub::IsHeard("SFX_ingredient_to_mixer")) << name;
            club.Run(0.5);
            EXPECT_TRUE(IsInJug(name)) << name;
            // The jug shows its own picture of the fruit, and the fruit itself is back on the
            // counter, so it can be used again.
            EXPECT_TRUE(IsAtHome(fruit) && fruit.Get<SpriteRenderer>()->IsShown()) << name;
        }
        TapBase();
        club.Run(0.7);
        ASSERT_TRUE(club.Carry(jug, glass));
        // Long enough for the pouring to end and the jug to return; the next round's first tap has
        // to find it at home and shut.
        club.Run(3.5);
    }
}

TEST_F(Bar, TheShutBlenderSendsAFruitHomeAndRattlesItsLid) {
    const Transform& lid = *At("Counter/Blender/Jug/Look/Lid").transform;
    // The remainder folds the angle into -180 to 180 before the sign is dropped, so 350 degrees
    // counts as a tilt of 10.
    const auto tilt = [&] { return std::abs(std::remainder(lid.LocalAngles().z, 360.f)); };
    EXPECT_FALSE(club.Carry(At("Counter/Banana"), At("Counter/Blender/Jug/Opening")));
    EXPECT_TRUE(club.RunUntil([&] { return tilt() > 3; }, 0.5));
    // Comes while the lid is still rattling. The opening has to win and end at its usual 145
    // degrees, without the rattle pulling the lid back.
    TapBase();
    club.Run(1);
    EXPECT_NEAR(tilt(), 145, 0.1) << "a tap meanwhile opens it as ever";
    EXPECT_FALSE(IsInJug("Banana"));
}

TEST_F(Bar, MakesADrinkThatADollDrinks) {
    auto& ana = club.Bring(At("Stool"));
    EXPECT_FALSE(club.Carry(glass, ana)) << "it is empty";
    Mix();
    // A doll doesn't drink from the jug; it goes home and keeps its drink, which the pouring right
    // after this needs.
    club.Carry(jug, ana);
    club.Run(0.5);
    EXPECT_TRUE(IsAtHome(jug));
    ASSERT_TRUE(club.Carry(jug, glass));
    // Looks into the middle of the pouring. It is still heard after 2 s and must be over, with the
    // jug upright at home and empty, after 3.5 s.
    club.Run(2);
    EXPECT_TRUE(RealClub::IsHeard("SFX_pour_from_mixer"));
    EXPECT_FALSE(IsAtHome(jug));
    club.Run(1.5);
    EXPECT_FALSE(RealClub::IsHeard("SFX_pour_from_mixer"));
    EXPECT_TRUE(IsAtHome(jug));
    EXPECT_NEAR(jug.transform->Angles().z, 0, 0.01);
    EXPECT_FALSE(blender.IsPrepared());

    ASSERT_TRUE(club.Carry(glass, ana));
    // The glass returns once she has finished, and drinking has emptied it.
    EXPECT_TRUE(club.RunUntil([&] { return IsAtHome(glass); }));
    EXPECT_FALSE(club.Carry(glass, ana)) << "it is empty again";
}

TEST_F(Bar, MixesNothingWithoutFruitOrByItsLid) {
    TapBase();
    EXPECT_TRUE(blender.IsOpen());
    TapBase();
    club.Carry(At("Counter/Banana"), At("Counter/Blender/Jug/Opening"));
    EXPECT_FALSE(IsInJug("Banana")) << "the lid is down";
    Fill();
    // Unlike the base, the lid only shuts the jug: the fruit is inside, yet nothing gets mixed.
    TapLid();
    club.Run(1);
    EXPECT_FALSE(blender.IsOpen() || blender.IsPrepared());
    // Tries to pull the jug to the glass although it holds no drink; it has to stay or return
    // home.
    club.Drag(club.InView(At("Counter/Blender/Jug/Opening")), *glass.object);
    EXPECT_TRUE(IsAtHome(jug));
}

TEST_F(Bar, ATapWhileItMixesDoesNotJamIt) {
    Fill();
    TapBase();
    // Hits the base again right after the tap that started the mixing. The drink must still get
    // ready and be poured.
    club.Tap(At("Counter/Blender/Base"));
    club.Run(1);
    ASSERT_TRUE(club.Carry(jug, glass));
    club.Run(1);
    EXPECT_TRUE(RealClub::IsHeard("SFX_pour_from_mixer"));
}

TEST_F(Bar, TheJugWaitsOnTheTableAndStopsWhenItsGlassIsTaken) {
    Mix();
    ASSERT_TRUE(club.Carry(jug, At("Table")));
    club.Run(5);
    EXPECT_LT(Distance(jug.transform->Position(), At("Table/Top").transform->Position()), 1.2f);
    ASSERT_TRUE(club.Carry(jug, glass));
    club.Run(0.3);
    // Takes the glass away 0.3 s into the pouring, which has to stop the sound and send the jug
    // home early.
    club.Drag(*glass.object, At("Counter/Blender/Base"));
    club.Run(0.3);
    EXPECT_FALSE(RealClub::IsHeard("SFX_pour_from_mixer"));
    EXPECT_TRUE(IsAtHome(jug));
    Mix();
    // Waits out the time in which the interrupted pouring would have ended. A leftover step of it
    // would empty the new drink.
    club.Run(3);
    EXPECT_TRUE(blender.IsPrepared()) << "nothing is left of the pouring before";
}

TEST_F(Bar, DollsEatStandingAndSittingAndAllComesBack) {
    auto& ana = club.Bring(At("Stool"));
    // Snack, sound and seat; without a seat she eats where she stands. The order matters, as she
    // keeps the seat of the meal before until she is carried on.
    const std::tuple<const char*, const char*, const char*> meals[] = {
        {"Counter/Melon", "SFX_VUB_eat_snack", nullptr},
        {"Counter/Grapes", "SFX_VUB_eat_snack", "Stool"},
        {"Popcorn/Black", "SFX_eating_popcorn", "Armchair"},
        {"Popcorn/Red", "SFX_eating_popcorn", "Pouf"}};
    for (const auto& [name, sound, seat] : meals) {
        auto& snack = *At(name).Get<MovableActivity>();
        if (seat) ASSERT_TRUE(club.Carry(ana, At(seat))) << seat;
        ASSERT_TRUE(club.Carry(snack, ana)) << name;
        club.Run(0.5);
        EXPECT_TRUE(RealClub::IsHeard(sound)) << name;
        EXPECT_TRUE(club.RunUntil([&] { return IsAtHome(snack); })) << name;
        // Gives the picture and the sound a moment to settle after the snack has arrived.
        club.Run(0.2);
        EXPECT_TRUE(snack.Get<SpriteRenderer>()->IsShown()) << name;
        EXPECT_FALSE(RealClub::IsHeard(sound)) << name;
    }
}

TEST_F(Bar, ADollBeforeTheBlenderGetsTheFruitOnlyWhileItsLidIsDown) {
    auto& ana = club.Bring(At("Stool"));
    Object &opening = At("Counter/Blender/Jug/Opening"), &banana = At("Counter/Banana");
    // Sets up a drop that both could take: the banana is let go 1.2 below the opening, with the
    // doll standing right there. She is moved after the banana has been grabbed, and her movements
    // are stopped so that she doesn't walk off before the release.
    const auto dropOnHerHead = [&] {
        const Vec2 jug = opening.transform->Position();
        club.Press(club.InView(banana));
        ana.KillAllMovements();
        ana.transform->SetPosition({jug.x, -2.9f, 0});
        club.Run(0.1);
        club.Move(Vec2(Engine::Camera::Main()->WorldToScreen(jug - Vec2{0, 1.2f})));
        club.Run(0.1);
        club.Release();
    };
    dropOnHerHead();
    EXPECT_TRUE(ana.isStartActivity);
    // Lets her finish the first banana, so that it is back on the counter for the second drop.
    club.Run(8);
    blender.Open();
    dropOnHerHead();
    EXPECT_TRUE(IsInJug("Banana"));
}

/// A new doll each time: one who strolls into the next zone forgets her wish.
TEST_F(Bar, AWishedSnackPaysOnce) {
    for (const char* name : {"Counter/Banana", "Popcorn/Red", "Soda"}) {
        auto& ana = club.Bring(At("Stool"));
        const int before = club.Diamonds();
        ana.wishController->SetWishedActivity(*At(name).Get<Activity>());
        ASSERT_TRUE(club.Carry(At(name), ana)) << name;
        // Time enough for eating and the payment. The exact sum afterwards would reveal a second
        // reward as well as a missing one.
        club.Run(20);
        EXPECT_EQ(club.Diamonds(), before + PersonageController::wishReward) << name;
    }
}

TEST_F(Bar, TheBlenderStillWorksAfterCarelessPlay) {
    std::vector<Object*> things;
    for (const char* path : {"Counter/Blender/Base", "Counter/Blender/Jug/Top", "Counter/Blender/Jug/Opening",
                             "Counter/PinkGlass", "Counter/GoldGlass", "Counter/Banana", "Table/Top"})
        things.push_back(&At(path));
    // A fixed seed makes the thousand touches the same in each run, so a failure can be repeated.
    std::mt19937 chance(5);
    // May pick the same thing twice, so a drag can also end where it began.
    const auto any = [&]() -> Object& { return *things[chance() % things.size()]; };
    int poured = 0;
    for (int touch = 0; touch < 1000; ++touch) {
        // Starts each touch from the same view, with the things at the bar in reach.
        club.LookAt(At("Stool").transform->Position());
        Object& touched = any();
        if (chance() % 2)
            club.Tap(touched);
        else
            club.Drag(touched, any());
        club.Run(double(chance() % 4) / 10);
        // Counts touches after which pouring is heard, so one long pouring may count several
        // times. It only has to show that the random play got as far as pouring.
        poured += RealClub::IsHeard("SFX_pour_from_mixer");
    }
    EXPECT_GT(poured, 0);

    // From here on the bar is brought to a known state: pouring ends, the table is cleared, a
    // drink left in the jug is poured out and the lid is shut. Mix needs this, because its first
    // tap has to open the jug.
    club.Run(4);
    EXPECT_FALSE(RealClub::IsHeard("SFX_pour_from_mixer"));
    At("Table").Get<ActivityTaker>()->ResetAllActivities();
    club.Run(1);
    if (blender.IsPrepared()) club.Carry(jug, glass);
    club.Run(4);
    blender.Close();
    Mix();
    EXPECT_TRUE(club.Carry(jug, glass));
}

TEST_F(Bar, AFruitComesBackFromTheBin) {
    auto& fruit = *At("Counter/Orange").Get<MovableActivity>();
    // The touch opens the bin; shut, it would refuse the orange.
    club.Touch(At("Bin"));
    club.Carry(fruit, At("Bin"));
    EXPECT_FALSE(fruit.Get<SpriteRenderer>()->IsShown());
    // After a second the orange can be taken again, though it had vanished in the bin.
    club.Run(1);
    EXPECT_TRUE(club.Carry(fruit, At("Table")));
}

TEST_F(Bar, TheShutBinRattlesItsLidOnlyForWhatItSwallows) {
    const Transform& lid = *At("Bin/Lid").transform;
    const auto rattles = [&] {
        return club.RunUntil([&] { return std::abs(std::remainder(lid.LocalAngles().z, 360.f)) > 3; }, 0.5);
    };
    EXPECT_FALSE(club.Carry(At("Counter/Orange"), At("Bin")));
    EXPECT_TRUE(rattles());
    // Lets the lid come to rest, or the first rattle would be taken for one caused by the glass.
    club.Run(1);
    club.CarryTo(glass, At("Bin").transform->Position() + Vec3(0, 1));
    EXPECT_FALSE(rattles());
    club.Touch(At("Bin"));
    for (const char* rubbish : {"Counter/Orange", "Soda"}) {
        auto& thing = At(rubbish);
        club.Carry(thing, At("Bin"));
        EXPECT_FALSE(thing.Get<SpriteRenderer>()->IsShown()) << rubbish;
    }
}

} // namespace
} // namespace Location::RurerEdar
