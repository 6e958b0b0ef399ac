#include "RealClub.h"
#include "StartedSounds.h"

#include "engine/draw/Display.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/ui/Image.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/life/things/held/HeldItem.h"
#include "location/life/things/shelves/SlotHolder.h"
#include "location/sounds/LocationSounds.h"

#include <set>

namespace Location {

/// The sport club's café and small hall, where all that any club has is played with a finger.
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

TEST_F(Reception, WhoIsHeldOverTheArmchairStaysUnderTheFingerWhileAnotherSitsDown) {
    Object& chair = At("Armchair");
    auto &ana = club.Bring(chair), &ben = club.Bring(chair);
    ASSERT_TRUE(club.Carry("RedPaddle", ana)); // she keeps it
    club.LookAt(chair.transform->Position());
    club.meanwhile = [&] {
        club.Move(Vec2(Engine::Camera::Main()->WorldToScreen(chair.transform->Position() + Vec3{0, 1.5f})));
        const Vec3 held = ana.transform->Position();
        chair.Get<ActivityTaker>()->SetActivity(*ben.activityComponent);
        EXPECT_TRUE(ben.IsOnTaker() && ana.StandsWithThing());
        EXPECT_EQ(ana.transform->Position(), held);
    };
    club.Carry(ana, chair);
}

TEST_F(Reception, ASeatIsHeardWhenSheSitsDownHoweverSheComes) {
    auto& ana = club.Bring(At("Armchair"));
    ActivityTaker& chair = *At("Armchair").Get<ActivityTaker>();
    for (const bool comesByHerself : {true, false}) {
        SCOPED_TRACE(comesByHerself);
        const Engine::StartedSounds sounds;
        if (comesByHerself)
            ana.raycaster->activityRaycasted.Raise(chair);
        else
            ASSERT_TRUE(club.Carry(ana, chair));
        ASSERT_TRUE(club.RunUntil([&] {
            const bool sits = ana.currentPosition == PersonagePosition::SIT;
            if (!sits) EXPECT_EQ(sounds.Count("FX SFX_VUB_on_armchair"), 0);
            return sits;
        }));
        club.Run(0.2);
        EXPECT_EQ(sounds.Count("FX SFX_VUB_on_armchair"), 1);
        ASSERT_TRUE(club.RunUntil([&] { return !ana.IsOnTaker(); }));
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

TEST_F(Reception, TheFridgeSoundsAsItsDoorMoves) {
    for (const auto& [door, sound] :
         {std::pair{"Fridge/Shut", "SFX_fridge_open_door"}, {"Fridge/Open", "SFX_fridge_close_door"}}) {
        club.Touch(At(door));
        EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying(sound, KOZ::StreamGroup::FX)) << sound;
        club.Run(2);
    }
}

TEST_F(Reception, EveryThingIsLargeEnoughForAFinger) {
    constexpr float least = 110.f / 720 * 13; // lines of the picture, in units
    club.Touch(At("Fridge/Shut"));
    club.Touch(At("Cupboard/Shut"));
    const auto touches = World::Find<TouchChecker>();
    for (const auto& thing : club["/Zones/Reception"].GetAllBelow<HeldItem>()) {
        if (thing->object->name == "Second") continue; // it lies under the first fruit
        float height = 0;
        for (float up = -2; up < 3; up += 0.01f)
            if (touches->ThingAt(thing->transform->Position() + Vec3{0, up}) == thing->object)
                height += 0.01f;
        EXPECT_GT(height, least) << thing->object->name;
    }
}

TEST_F(Reception, ACarelessHandLosesNothing) {
    club["/Club/UI/Back"].SetActive(false); // else it may leave the club, or bring a doll to a game
    for (const auto& entrance : World::FindAll<EntryPointController>()) entrance->object->SetActive(false);
    const auto things = club["/Zones/Reception"].GetAllBelow<HeldItem>();
    std::vector<Ref<Object>> goals = {&At("Table"), &At("Cupboard"), &At("Shelf"), &At("Armchair")};
    std::vector<std::pair<Vec3, bool>> looks;
    for (const auto& thing : things)
        looks.emplace_back(thing->transform->WorldScale(), thing->Get<Engine::SpriteRenderer>()->IsEnabled());
    for (const float x : {-34.f, -27.f, -20.f}) goals.push_back(club.Bring(x).object);
    auto taken = goals;
    for (const auto& thing : things) taken.push_back(thing->object);

    const auto screen = [](const Object& thing) {
        return Vec2(Engine::Camera::Main()->WorldToScreen(thing.transform->Position() + Vec3{0, 1}));
    };
    int placed = 0;
    for (int turn = 0; turn < 150; ++turn) {
        const Object& from = *EnumerableExtensions::GetRandomElement(taken);
        const Object& to = *EnumerableExtensions::GetRandomElement(goals);
        club.LookAt((from.transform->Position() + to.transform->Position()) / 2);
        club.Drag(screen(from), screen(Random::Int(0, 4) ? to : from));
        if (const auto thing = from.Get<HeldItem>(); thing && thing->currentTaker) ++placed;
        club.Run(Random::Float(0, 0.5f));
    }
    EXPECT_GT(placed, 20) << "the hand has to hit something";
    club.Run(10);
    for (size_t i = 0; i < things.size(); ++i) {
        HeldItem& thing = *things[i];
        SCOPED_TRACE(thing.object->name);
        EXPECT_TRUE(thing.object->IsShown() && thing.IsCanMove);
        EXPECT_LT(Distance(thing.transform->WorldScale(), looks[i].first), 0.01f);
        const bool isOnTable = thing.currentTaker && thing.currentTaker->object == goals[0];
        EXPECT_EQ(thing.Get<Engine::SpriteRenderer>()->IsEnabled(), looks[i].second || isOnTable);
        if (!isOnTable) { EXPECT_LT(Distance(thing.transform->Position(), thing.startPosition), 0.01f); }
    }
}

TEST_F(Reception, FruitIsSeenOnTheTable) {
    MovableActivity& apple = Thing("Counter/Apples/Fruit");
    ASSERT_TRUE(club.Carry(apple, At("Table")));
    EXPECT_TRUE(apple.Get<Engine::SpriteRenderer>()->IsShown());
    EXPECT_TRUE(club.Carry(At("Counter/Apples/Second"), At("Table"))) << "the bowl has another";
}

TEST_F(Reception, TwoApplesLieOnTheTableWhereTheyAreLetGo) {
    const Vec2 top = At("Table/Top").transform->Position();
    for (const auto& [name, x] : {std::pair{"Fruit", -0.6f}, {"Second", 0.6f}}) {
        Object& apple = At(Text("Counter/Apples/", name));
        club.CarryTo(apple, top + Vec2{x, 0.3f});
        club.Run(1);
        EXPECT_NEAR(apple.transform->Position().x, top.x + x, 0.2f);
        EXPECT_TRUE(apple.Get<Engine::SpriteRenderer>()->IsShown());
    }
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

TEST_F(Reception, TheTelevisionShowsPicturesUntilItIsTappedAgain) {
    const auto& screen = *At("Television/Screen").Get<Engine::SpriteRenderer>();
    EXPECT_FALSE(screen.IsShown());
    club.Touch(At("Television"));
    std::set<std::string> seen;
    for (int slide = 0; slide < 5; ++slide, club.Run(2)) {
        ASSERT_TRUE(screen.IsShown());
        seen.insert(std::string(screen.sprite->Name()));
    }
    EXPECT_EQ(seen.size(), 5u);
    club.Touch(At("Television"));
    club.Run(3);
    EXPECT_FALSE(screen.IsShown());
}

TEST_F(Reception, NoButtonHidesTheSleepingTelevisionInTheFirstView) {
    for (const auto& [width, height] : {std::pair(1280, 720), {1024, 768}, {2340, 1080}}) {
        SCOPED_TRACE(Text(width, "x", height));
        Engine::Display::Resize(width, height);
        club.Run(0.5);
        const Engine::Rect television = At("Television").Get<Engine::SpriteRenderer>()->Bounds();
        EXPECT_TRUE(Engine::Camera::Main()->View().Contains(television.Center()));
        for (const char* button : {"UI/Back", "UI/Arrows", "Diamonds/Counter"})
            for (const auto& picture : club[Text("/Club/", button)].GetAllBelow<Engine::Image>())
                EXPECT_FALSE(television.Overlaps(picture->Bounds())) << button;
    }
    Engine::Display::Resize(1280, 720);
}

} // namespace Location
