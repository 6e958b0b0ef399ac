#include "RealClub.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/life/sounds/LocationSounds.h"
#include "location/life/things/shelves/SlotHolder.h"

namespace Location {

/// The sport club's café and lounge, where all that any club has is played with a finger.
class Reception : public testing::Test {
protected:
    static Object& At(std::string_view path) {
        return *Engine::World::FindObject("/Zones/Reception")->Find(path);
    }
    static MovableActivity& Thing(std::string_view path) { return *At(path).Get<MovableActivity>(); }
    static bool IsSeen(std::string_view path) { return At(path).Get<Engine::SpriteRenderer>()->IsShown(); }
    static std::string MoveOf(const PersonageController& doll) {
        return doll.GetBelow<Engine::SkeletonPlayer>()->Playing();
    }
    /// A finger on that point of the thing, whatever it finds there.
    Ref<Object> Finds(Object& thing) {
        club.LookAt(thing.transform->Position());
        club.Press(Vec2(Engine::Camera::Main()->WorldToScreen(thing.transform->Position() + Vec3{0, 0.5f})));
        const Ref<Object> found = TouchChecker::touchedObject;
        club.Move({640, 700}); // away, so that it is no tap
        club.Release();
        club.Run(0.5);
        return found;
    }

    RealClub club{LocationType::SPORT_CLUB};
};

TEST_F(Reception, EveryPlaceTakesADollAndLetsHerGo) {
    const std::pair<const char*, const char*> cases[] = {
        {"ChairLeft", "sit_chair"},  {"ChairRight", "sit_chair"},     {"Armchair", "sit_chair"},
        {"Pillow", "sit_on_pillow"}, {"Lounger", "sit_on_deckchair"}, {"Mirror", "posing_mirror"}};
    auto& ana = club.Bring(At("Table"));
    for (const auto& [place, move] : cases) {
        SCOPED_TRACE(place);
        ASSERT_TRUE(club.Carry(ana, At(place)));
        club.Run(2.2);
        EXPECT_TRUE(MoveOf(ana).starts_with(move)) << MoveOf(ana);
        EXPECT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }, 15));
    }
}

TEST_F(Reception, EveryThingIsUsedAndComesBack) {
    struct Case {
        const char *thing, *move;
        const char* door = nullptr; ///< to open first
    };
    const Case cases[] = {{"Fridge/Cola", "drinking_Lf", "Fridge/Shut"},
                          {"Fridge/Lemonade", "drinking_Rt"},
                          {"Fridge/Juice", "drinking_glass"},
                          {"Fridge/Smoothie", "drinking_Rt"},
                          {"Drinks/Soda", "drinking_Lf"},
                          {"Drinks/Cocktail", "drinking_glass"},
                          {"Drinks/Cocoa", "drinking_glass"},
                          {"Counter/Apples/Fruit", "drinking_Lf"},
                          {"Counter/Oranges/Fruit", "drinking_Lf"},
                          {"Counter/Cupcake", "drinking_Lf"},
                          {"Counter/Doughnut", "drinking_Lf"},
                          {"Cupboard/Things/Gold", "idle_handle", "Cupboard/Shut"},
                          {"Cupboard/Things/Bronze", "idle_handle"},
                          {"Bookcase/Book", "reading"},
                          {"Shelf/Things/Left", "idle_handle"},
                          {"Shelf/Things/Right", "idle_handle"}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.thing);
        MovableActivity& thing = Thing(one.thing);
        const bool wasSeen = IsSeen(one.thing);
        if (one.door) club.Touch(At(one.door));
        auto& ana = club.Bring(thing.transform->Position().x + 5);
        ASSERT_TRUE(club.Carry(thing, ana));
        club.Run(2);
        EXPECT_TRUE(MoveOf(ana).starts_with(one.move)) << MoveOf(ana);
        ASSERT_TRUE(club.RunUntil([&] { return !thing.currentTaker; }, 20));
        club.Run(1);
        EXPECT_LT(Distance(thing.transform->Position(), thing.startPosition), 0.01f);
        EXPECT_EQ(IsSeen(one.thing), wasSeen);
        ana.object->SetActive(false); // out of the next one's way
    }
}

TEST_F(Reception, SheDrinksAndEatsOnEverySeat) {
    struct Case {
        const char *seat, *thing, *move;
    };
    const Case cases[] = {{"ChairLeft", "Drinks/Cocktail", "sit_chair_drinking_glass"},
                          {"Armchair", "Counter/Cupcake", "sit_chair_drinking_Lf"},
                          {"Pillow", "Drinks/Cocoa", "sit_on_pillow_drinking_glass"},
                          {"Lounger", "Drinks/Soda", "sit_on_deckchair_drinking_Lf"}};
    auto& ana = club.Bring(At("Table"));
    for (const Case& one : cases) {
        SCOPED_TRACE(one.seat);
        MovableActivity& thing = Thing(one.thing);
        ASSERT_TRUE(club.Carry(thing, At("Table"))); // nearer: she doesn't sit for long
        ASSERT_TRUE(club.Carry(ana, At(one.seat)));
        ASSERT_TRUE(club.Carry(thing, ana));
        club.Run(2);
        EXPECT_EQ(MoveOf(ana), one.move);
        EXPECT_TRUE(club.RunUntil([&] { return !thing.currentTaker; }, 15));
    }
}

TEST_F(Reception, DoorsKeepFingersOut) {
    for (const auto& [furniture, inside] : {std::pair{"Fridge", "Cola"}, {"Cupboard", "Things/Gold"}}) {
        SCOPED_TRACE(furniture);
        Object& thing = *At(furniture).Find(inside);
        EXPECT_NE(Finds(thing).Get(), &thing);
        club.Touch(At(furniture).Find("Shut"));
        EXPECT_EQ(Finds(thing).Get(), &thing);
        club.Touch(At(furniture).Find("Open"));
        EXPECT_NE(Finds(thing).Get(), &thing);
    }
    EXPECT_FALSE(At("Cupboard/Things/Gold").Get<Engine::Collider>()->IsEnabled());
}

TEST_F(Reception, CupsAndToysChangePlaces) {
    club.Touch(At("Cupboard/Shut"));
    for (const std::string furniture : {"Cupboard", "Shelf"}) {
        const ItemPosition &first = *At(furniture + "/Slots/1").Get<ItemPosition>(),
                           &third = *At(furniture + "/Slots/3").Get<ItemPosition>();
        const Ref<Object> moved = first.Item, pushed = third.Item;
        club.CarryTo(moved, third.transform->Position() + Vec3{0, 0.4f});
        club.Run(2);
        EXPECT_EQ(third.Item, moved) << furniture;
        EXPECT_LT(Distance(pushed->transform->Position(), first.transform->Position()), 0.01f) << furniture;
    }
}

TEST_F(Reception, TheOpenBinUsesUpAllButFruit) {
    club.Carry(At("Counter/Cupcake"), At("Bin"));
    club.Run(1);
    EXPECT_TRUE(IsSeen("Counter/Cupcake")) << "its lid was shut";
    club.Touch(At("Bin"));
    for (const auto& [name, isLeft] :
         {std::pair{"Counter/Cupcake", false}, {"Drinks/Soda", false}, {"Counter/Apples/Fruit", true}}) {
        club.Carry(At(name), At("Bin"));
        club.Run(1);
        EXPECT_FALSE(IsSeen(name)) << name;
        EXPECT_EQ(Finds(At(name)).Get() == &At(name), isLeft) << name;
    }
}

TEST_F(Reception, FruitIsSeenOnTheTable) {
    MovableActivity& apple = Thing("Counter/Apples/Fruit");
    ASSERT_TRUE(club.Carry(apple, At("Table")));
    EXPECT_TRUE(apple.Get<Engine::SpriteRenderer>()->IsShown());
}

TEST_F(Reception, LampAndSpeakerGoOnAndOff) {
    const auto& music = club.Get<Game::Scripts::Components::PlaySoundComponent>("/Club/Music").PlayingSound;
    EXPECT_TRUE(music);
    for (const bool on : {true, false}) {
        club.Touch(At("Lamp"));
        club.Touch(At("Speaker"));
        club.Run(2);
        EXPECT_EQ(IsSeen("Lamp/Light"), on);
        EXPECT_EQ(bool(LocationSounds::GetActivitySound(ActivityType::SPEAKERS)), on);
        EXPECT_EQ(bool(music), !on);
    }
}

} // namespace Location
