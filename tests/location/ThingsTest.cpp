#include "Club.h"

#include "engine/input/TapSeries.h"
#include "engine/ui/Control.h"
#include "location/core/MovableActivity.h"
#include "location/core/StationaryActivity.h"
#include "location/core/TouchChecker.h"

namespace Location {

static std::string Thing(const char* name, float x, const char* fields,
                         const char* type = "MovableActivity") {
    return Text("\"", name, "\": { \"at\": [", x, ", 0], \"", type, "\": {", fields,
                "}, \"BoxCollider\": { \"size\": [1, 1], \"trigger\": true } }");
}
static std::string Place(const char* name, float x, const char* fields) {
    return Text(
        "\"", name, "\": { \"at\": [", x, ", 0], \"ActivityTaker\": { \"activityPosition\": \"Spot\", ",
        fields,
        " }, \"BoxCollider\": { \"size\": [2, 2], \"trigger\": true }, \"children\": { \"Spot\": {} } }");
}

/// Two things lie on each other; which of them does a finger take?
TEST(Touch, GoesToTheHighestIndexOfEitherKind) {
    struct Case {
        const char *below, *above;
        const char* taken;
    };
    const Case cases[] = {
        {R"("MovableActivity": { "indexDarg": 3 })", R"("MovableActivity": { "indexDarg": 5 })", "Above"},
        {R"("MovableActivity": { "indexDarg": 5 })", R"("MovableActivity": { "indexDarg": 3 })", "Below"},
        {R"("MovableActivity": { "indexDarg": 2 })", R"("StationaryActivity": { "indexTap": 3 })", "Above"},
        {R"("MovableActivity": { "indexDarg": 4 })", R"("StationaryActivity": { "indexTap": 3 })", "Below"},
        {R"("MovableActivity": { "indexDarg": 2 })", R"("StationaryActivity": { "indexTap": 2 })",
         "Above"}, // in front
    };
    for (const Case& one : cases) {
        const auto object = [](const char* name, const char* what, int order) {
            return Text("\"", name, "\": { ", what, ", \"picture\": \"props/gift\", \"order\": ", order,
                        ", \"BoxCollider\": { \"size\": [1, 1], \"trigger\": true } }");
        };
        Club club(Text(object("Below", one.below, 0), ",", object("Above", one.above, 1)));
        club.Press(club.Point({0, 0}));
        EXPECT_EQ(TouchChecker::touchedObject->name, one.taken) << one.below << one.above;
        club.Release();
        EXPECT_FALSE(TouchChecker::touchedObject);
    }
}

TEST(Touch, SwitchesThingsOnAndOff) {
    Club club(Thing("Lamp", 0, "", "StationaryActivity"));
    const auto& lamp = club.Get<StationaryActivity>("Lamp");
    club.Tap("Lamp");
    EXPECT_TRUE(lamp.isActive);
    club.Tap("Lamp");
    EXPECT_FALSE(lamp.isActive);
    club.Drag("Lamp", club.Point({4, 4}));
    EXPECT_FALSE(lamp.isActive) << "the finger left it";
}

/// Some things cost diamonds: nobody may buy them by pulling the picture or by touching a panel before them.
TEST(Touch, TapsOnlyWhatAFingerMeans) {
    Club club(Thing("Lamp", 0, "", "StationaryActivity") + R"(, "UI": { "Canvas": {}, "children": {
        "Panel": { "at": [300, 0], "size": [100, 100], "Image": {} },
        "Cover": { "active": false, "size": [100, 100], "Image": {} } } })");
    const Vec2 lamp = Engine::Spot("Lamp").screen, panel = Engine::Spot("Panel").screen;
    const float unit = Engine::Camera::Main()->PixelsPerUnit();
    struct Case {
        const char* what;
        Vec2 from, to;
        bool isTapped;
    };
    const Case cases[] = {
        {"a tap that slips", lamp - Vec2{0.4f * unit, 0}, lamp + Vec2{0.4f * unit, 0}, true},
        {"a tap beside it that slips onto it", lamp - Vec2{0.6f * unit, 0}, lamp, true},
        {"a pull that ends on it", lamp - Vec2{4 * unit, 0}, lamp, false},
        {"a doll out of her panel", panel, lamp, false},
    };
    int taps = 0;
    StationaryActivity::tapOn.Add(&club.Get<StationaryActivity>("Lamp"), [&](Activity&) { ++taps; });
    for (const Case& one : cases) {
        taps = 0;
        club.Drag(one.from, one.to);
        EXPECT_EQ(taps, one.isTapped) << one.what;
    }
    taps = 0;
    club["UI"].Find("Cover")->SetActive(true);
    club.Tap(lamp);
    EXPECT_EQ(taps, 0) << "something lies over it";
}

/// The upper one goes when it is tapped.
TEST(Touch, WhoTapsOnTapsNothingThatHasComeUnderTheFinger) {
    for (const auto& [pressed, pause] : {std::pair(0., 0.15), {0., 1.}, {0.4, 0.6}, {3., 1.}}) {
        Club club(Thing("Lower", 0, "\"indexTap\": 1", "StationaryActivity") + "," +
                  Thing("Upper", 0, "\"indexTap\": 2", "StationaryActivity"));
        std::string story;
        StationaryActivity::tapOn.Add(&club["Club"], [&](Activity& thing) {
            story += thing.object->name + " ";
            thing.object->SetActive(false);
        });
        const Engine::Spot place("Upper");
        const auto press = [&] {
            club.Press(place);
            club.Run(pressed);
            club.Release();
        };
        for (int i = 0; i < 3; ++i) {
            press();
            club.Run(pause);
        }
        EXPECT_EQ(story, "Upper ") << "after presses of " << pressed << " s, each " << pause << " s";
        club.Run(1.2 - pause);
        press();
        EXPECT_EQ(story, "Upper Lower ");
    }
}

TEST(Touch, AThingThatReachesBehindAButtonKeepsNoTapsFromIt) {
    Club club(Thing("Mushroom", 0, "", "StationaryActivity") + R"(, "UI": { "Canvas": {}, "children": {
        "Dolls": { "at": [20, 0], "size": [20, 100], "Image": {}, "Button": {} } } })");
    int taps = 0, clicks = 0;
    StationaryActivity::tapOn.Add(&club["Club"], [&](Activity&) { ++taps; });
    club.Get<Engine::Button>("Dolls").onClick.Add(&club["Club"], [&] { ++clicks; });
    club.Tap(Engine::Spot("Mushroom").screen);
    club.Run(0.4);
    club.Tap("Dolls");
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(clicks, 1);
}

TEST(Touch, ATapThatIsOnWhileThePictureSettlesCounts) {
    Club club(Thing("Lamp", 0, "", "StationaryActivity"));
    club.Press("Lamp");
    Engine::TapSeries::StartAnew();
    club.Release();
    EXPECT_TRUE(club.Get<StationaryActivity>("Lamp").isActive);
}

TEST(Touch, QuickTapsOnTwoNeighboursTapBoth) {
    Club club(Thing("Red", 0, "\"indexTap\": 1", "StationaryActivity") + "," +
              Thing("Blue", 1, "\"indexTap\": 1", "StationaryActivity"));
    std::string story;
    StationaryActivity::tapOn.Add(&club["Club"], [&](Activity& thing) { story += thing.object->name + " "; });
    const Vec2 red = Engine::Spot("Red").screen, blue = Engine::Spot("Blue").screen;
    const Vec2 border = (red + blue) / 2,
               aside = (blue - red).Normalized() * Engine::Fingers::Wobble() * 0.8f;
    for (const float side : {-1, 1, 1, -1}) {
        club.Tap(border + aside * side);
        club.Run(0.15);
    }
    EXPECT_EQ(story, "Red Blue Blue Red ");
}

TEST(Thing, FollowsTheFingerWithinTheClubAndGoesHome) {
    Club club(Thing("Ball", 2, ""));
    Transform& ball = *club["Ball"].transform;
    club.Press("Ball");
    club.Move(club.Point({-20, 3}));
    club.Frame();
    EXPECT_LT(Distance(Vec2(ball.Position()), {-11, 3}), 0.001f);
    EXPECT_EQ(club.Get<MovableActivity>("Ball").Get<Engine::SortingGroup>()->Layer(), "Pick");
    club.Release();
    club.Run(0.1);
    EXPECT_GT(ball.Position().x, -11);
    EXPECT_LT(ball.Position().x, 2) << "it is on its way";
    club.Run(0.4);
    EXPECT_EQ(Vec2(ball.Position()), Vec2(2, 0));
    EXPECT_EQ(club.Get<MovableActivity>("Ball").Get<Engine::SortingGroup>()->Layer(), "Default");
}

TEST(Thing, HopsAtATapAndNotWhenItIsCarried) {
    Club club(Thing("Ball", 2, ""));
    const Transform& ball = *club["Ball"].transform;
    for (const bool isTap : {true, false}) {
        const Vec2 at = Engine::Spot("Ball").screen;
        club.Press(at);
        club.Move(at + Vec2{isTap ? 0.f : 100.f, 0});
        club.Release();
        EXPECT_EQ(club.RunUntil([&] { return ball.Scale().y > 1.1f; }, 0.5), isTap);
        club.Run(1);
        EXPECT_EQ(ball.Scale(), Vec3(1, 1, 1));
    }
}

/// Things come to a place one after the other. What is there at the end?
TEST(Place, KeepsWhatItsRulesSay) {
    struct Case {
        const char* rules;
        std::vector<const char*> come;
        std::vector<const char*> stay;
    };
    const char* all = R"("activitiesTypes": ["FOOD", "OUTFIT", "DRINK_SODA"])";
    const std::string hats = Text(all, R"(, "activitiesReplacableForOnlyThatType": ["OUTFIT"])");
    const std::string food = Text(all, R"(, "activitiesNotReplacable": ["FOOD"])");
    const Case cases[] = {
        {all, {"Apple", "Soda"}, {"Soda"}},
        {hats.c_str(), {"Hat", "Soda", "Apple"}, {"Hat", "Apple"}},
        {hats.c_str(), {"Soda", "Hat", "Cap"}, {"Soda", "Cap"}},
        {food.c_str(), {"Apple", "Pear"}, {"Apple"}},
        {R"("activitiesTypes": ["FOOD"])", {"Soda", "Pear"}, {"Pear"}},
    };
    for (const Case& one : cases) {
        Club club(Text(Place("Table", 5, one.rules), ",", Thing("Apple", -8, R"("activityType": "FOOD")"),
                       ",", Thing("Pear", -6, R"("activityType": "FOOD")"), ",",
                       Thing("Hat", -4, R"("activityType": "OUTFIT")"), ",",
                       Thing("Cap", -2, R"("activityType": "OUTFIT")"), ",",
                       Thing("Soda", 0, R"("activityType": "DRINK_SODA")")));
        for (const char* thing : one.come) {
            club.Drag(thing, "Table");
            club.Run(0.5);
        }
        std::vector<std::string> there;
        for (const auto& held : club.Get<ActivityTaker>("Table").HeldActivities())
            there.push_back(held->object->name);
        EXPECT_EQ(there, std::vector<std::string>(one.stay.begin(), one.stay.end())) << one.rules;
    }
}

TEST(Place, AFreeTableKeepsDrinksWhereTheyAreDropped) {
    Club club(Text(soda, R"(, "Table": { "at": [4, 1], "FreeTableTaker": { "takerType": "FREE_TABLE",
        "activitiesTypes": ["DRINK_SODA"], "activityPosition": "Top", "MINx": -1, "MAXx": 1, "MINy": -0.5, "MAXy": 0.5 },
        "BoxCollider": { "size": [6, 4], "trigger": true }, "children": { "Top": {} } })"));
    const std::pair<Vec2, Vec2> cases[] = {
        {{4.5f, 1.2f}, {4.5f, 1.2f}}, {{6.5f, 1}, {5, 1}}, {{2, -0.5f}, {3, 0.5f}}};
    for (const auto& [dropped, stands] : cases) {
        club.Drag("Soda", club.Point(dropped));
        club.Run(0.5);
        EXPECT_LT(Distance(Vec2(club["Soda"].transform->Position()), stands), 0.01f) << dropped.x;
    }
}

TEST(Place, AFingerFindsAllThatIsLaidOnOneSpotOfATable) {
    const char* drink = R"("activityType": "DRINK_SODA", "indexDarg": 5)";
    const char* names[] = {"Juice", "Milk", "Tea"};
    std::string things = Text(R"("Table": { "at": [4, 1], "FreeTableTaker": { "takerType": "FREE_TABLE",
        "activitiesTypes": ["DRINK_SODA"], "activityPosition": "Top", "MINx": -1.5, "MAXx": 1.5, "MINy": -0.1, "MAXy": 0.1 },
        "BoxCollider": { "size": [6, 4], "trigger": true }, "children": { "Top": {}, )",
                              Thing("Cocoa", 0.5f, drink, "DrinkActivity"), "} }"); // has its home there
    float x = -8;
    for (const char* name : names) things += "," + Thing(name, x += 2, drink, "DrinkActivity");
    Club club(things);
    for (const char* name : names) club.Drag(name, club.Point({4.5f, 1}));
    for (const char* name : {"Cocoa", "Juice", "Milk", "Tea"}) {
        const Object& thing = club[name];
        EXPECT_EQ(club.Get<TouchChecker>("Club").ThingAt(thing.transform->Position()).Get(), &thing);
        EXPECT_LE(std::abs(thing.transform->Position().x - 4), 1.5f);
    }
}

TEST(Place, TheBestThatTakesItWins) {
    Club club(Text(Place("Shelf", 4, R"("indexDrop": 1, "activitiesTypes": ["FOOD"])"), ",",
                   Place("Chest", 4.2f, R"("indexDrop": 4, "activitiesTypes": ["OUTFIT"])"), ",",
                   Thing("Apple", -4, R"("activityType": "FOOD")"), ",",
                   Thing("Hat", -6, R"("activityType": "OUTFIT")")));
    club.Drag("Apple", "Shelf");
    EXPECT_EQ(club.Get<MovableActivity>("Apple").currentTaker->object->name, "Shelf");
    club.Drag("Hat", "Shelf");
    EXPECT_EQ(club.Get<MovableActivity>("Hat").currentTaker->object->name, "Chest");
}

} // namespace Location
