#include "Play.h"
#include "TemporaryFolder.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/ui/Control.h"

// Two games, whose classes are called like each other's and like the engine's.
namespace Cars {
class Horn : public Component {};
class Line : public Component {
public:
    void Break() { SetEnabled(false); }
};
class Rule : public SettingsAsset {
public:
    Ref<Rule> next;
    Ref<Object> prize;
    FIELDS(next, prize)
};
COMPONENT(Horn, Component)
COMPONENT(Line, Component, Break)
SETTINGS(Rule, SettingsAsset)
} // namespace Cars
namespace Ships::Deck {
class Horn : public Component {};
COMPONENT(Horn, Component)
} // namespace Ships::Deck
namespace Ships::Bridge {
class Horn : public Component {};
COMPONENT(Horn, Component)
} // namespace Ships::Bridge
class Camera : public Component {};
COMPONENT(Camera, Component)

static void RegisterGames() {
    Cars::RegisterHorn();
    Cars::RegisterLine();
    Cars::RegisterRule();
    Ships::Deck::RegisterHorn();
    Ships::Bridge::RegisterHorn();
}

namespace Engine {

namespace {

enum class Mood { Calm, Merry = 3, Sad };

struct Wheel {
    float radius = 0.5f;
    std::vector<Color> colors;
    FIELDS(radius, colors)
};

class Vehicle : public Component {
public:
    float topSpeed = 3;
    Mood mood = Mood::Calm;
    FIELDS(topSpeed, mood)
};
COMPONENT(Vehicle, Component)

class Bike : public Vehicle {
public:
    std::vector<Wheel> wheels;
    Ref<Transform> saddle;
    std::vector<Ref<Object>> friends;
    Ref<Bike> spare;
    FIELDS(wheels, saddle, friends, spare)
};
COMPONENT(Bike, Vehicle)

/// Stands in no list of components.
class Wheeled : public Component {
public:
    float grip = 1;
    FIELDS(grip)
};

class Cart : public Wheeled {};
COMPONENT(Cart, Wheeled)

class Prices : public SettingsAsset {
public:
    std::map<std::string, int> diamonds;
    Curve growth;
    FIELDS(diamonds, growth)
};
SETTINGS(Prices, SettingsAsset)

/// Can't do without a saddle, and says so.
class Rider : public Component {
public:
    using Needs = Companions<Vehicle>;
    Ref<Transform> saddle;
    FIELDS(saddle)
    void OnFieldsSet() override { saddle->SetScale(2); }
};
COMPONENT(Rider, Component)

/// Listens to what the builder has to say.
struct Building : testing::Test {
    Building() {
        RegisterVehicle();
        RegisterBike();
        RegisterPrices();
        RegisterRider();
        Class::RegisterApart(RegisterGames);
        Content::SetFolders({files.path});
        listener = Log::AddListener([this](const Log::Entry& entry) {
            if (entry.type != Log::Type::Message) messages.push_back(entry.text);
        });
    }
    ~Building() override {
        Log::RemoveListener(listener);
        Resources::UnloadUnused();
        Content::SetFolders({"content", "build/content"});
    }
    TemporaryFolder files;
    std::vector<std::string> messages;
    int listener;
};

} // namespace

TEST_F(Building, FillsEveryKindOfField) {
    Play game(R"({
        // a bike and its friends
        "Bike": { "at": [3.2, -1], "turn": 90, "scale": 2, "tag": "ride",
            "Bike": { "topSpeed": 300, "mood": "Merry", "saddle": "Saddle", "friends": ["/Ana", "..", null],
                      "wheels": [{ "radius": 1 }, { "colors": ["#FF0000", [0, 1, 0]] }] },
            "children": { "Saddle": { "at": [0, 0.8, 2], "active": false } } },
        "Ana": {}, })");
    Bike& bike = game.Get<Bike>("Bike");
    EXPECT_EQ(messages, std::vector<std::string>{"the test's scene:4: no object \"..\" from Bike"});
    EXPECT_EQ(bike.topSpeed, 300);
    EXPECT_EQ(bike.mood, Mood::Merry);
    EXPECT_EQ(bike.saddle->LocalPosition(), Vec3(0, 0.8f, 2));
    EXPECT_EQ(bike.friends[0], &game["Ana"]);
    EXPECT_EQ(bike.wheels[0].radius, 1);
    EXPECT_EQ(bike.wheels[1].colors[1], (Color{0, 1, 0, 1}));
    EXPECT_EQ(bike.transform->LocalAngles(), Vec3(0, 0, 90));
    EXPECT_EQ(World::FindWithTag("ride"), bike.object);
}

TEST_F(Building, ANewClassChangesNoFile) {
    RegisterGame();
    ::RegisterCamera();
    const struct {
        const char *speaks, *name, *meant;
    } cases[] = {
        {"null", "Line", "Engine.Line"},
        {"null", "Camera", "Engine.Camera"},
        {"null", ".Camera", "Camera"},
        {"null", "Cars.Line", "Cars.Line"},
        {"null", "Rule", ""},
        {"null", "Horn", ""},
        {R"("Cars")", "Line", "Cars.Line"},
        {R"("Cars")", "Engine.Line", "Engine.Line"},
        {R"("Ships")", "Line", "Engine.Line"},
        {R"("Ships")", "Horn", ""},
        {R"("Ships")", "Deck.Horn", "Ships.Deck.Horn"},
        {R"(["Ships.Bridge", "Cars"])", "Horn", "Ships.Bridge.Horn"},
    };
    for (const auto& [speaks, name, meant] : cases) {
        SCOPED_TRACE(Text(name, " in ", speaks));
        messages.clear();
        Play game(Text(R"({ "namespace": )", speaks, R"(, "A": { ")", name, R"(": {} } })"));
        const std::vector<Component*>& made = game["A"].Components();
        EXPECT_EQ(made.size() > 1 ? made.back()->GetClass().name : "", meant);
        EXPECT_EQ(messages.size(), *meant ? 0u : 1u);
    }
}

TEST_F(Building, EachFileSpeaksInItsOwnNamespace) {
    files.Write("templates/Rope.json", R"({ "Rope": { "Line": {} } })");
    files.Write("templates/Lane.json",
                R"({ "namespace": "Cars", "Lane": { "Line": {}, "Button": { "onClick": "Line.Break" },
        "children": { "Rope": { "template": "Rope" } } } })");
    Play game(R"({ "namespace": "Shops", "Lane": { "template": "Lane" } })");
    EXPECT_EQ(messages,
              std::vector<std::string>{"the test's scene:1: no class stands in the namespace \"Shops\""});
    EXPECT_EQ(game["Rope"].Components().back()->GetClass().name, "Engine.Line");
    game.Get<Button>("Lane").Click();
    EXPECT_FALSE(game.Get<Cars::Line>("Lane").IsEnabled());
}

TEST_F(Building, SettingsNameEachOtherAndTemplates) {
    files.Write("templates/Cup.json", R"({ "Cup": {} })");
    files.Write("settings/Net.json",
                R"({ "namespace": "Cars", "Rule": { "next": "Out", "prize": "@Cup" } })");
    files.Write("settings/Out.json", R"({ "Cars.Rule": { "next": "Net", "prize": "Cup" } })");
    Ref<Cars::Rule> net = Resources::Load<Cars::Rule>("Net");
    ASSERT_TRUE(net && net->next);
    EXPECT_EQ(net->next->next, net);
    EXPECT_EQ(net->prize->name, "Cup");
    EXPECT_FALSE(net->next->prize);
    ASSERT_EQ(messages.size(), 1u);
    EXPECT_TRUE(
        messages[0].ends_with("Out.json:1: no template \"Cup\"; settings name one with \"@\" and its path"));
}

TEST_F(Building, CallsSwitchObjectsAndComponentsAndChangePictures) {
    files.Write("templates/Lamp.json",
                R"({ "Lamp": { "SpriteRenderer": {}, "children": { "Glow": { "active": false } },
        "Button": { "onClick": [{ "call": "Glow.SetActive", "with": true }, { "call": "SetColor", "with": "#FF0000" },
            { "call": "SetSprite", "with": "ui/white" }, { "call": "SpriteRenderer.SetEnabled", "with": false },
            { "call": "Glow.SetEnabled", "with": false }] } } })");
    Content::SetFolders({files.path, "build/content"});
    Play game(R"({ "Lamp": { "template": "Lamp" } })");
    ASSERT_FALSE(messages.empty());
    EXPECT_NE(messages.back().find("does not say which component"), std::string::npos);
    game.Get<Button>("Lamp").Click();
    const SpriteRenderer& picture = game.Get<SpriteRenderer>("Lamp");
    EXPECT_TRUE(game["Lamp"].Find("Glow")->IsShown());
    EXPECT_EQ(picture.color, Color(1, 0, 0));
    EXPECT_EQ(picture.sprite->path, "ui/white");
    EXPECT_FALSE(picture.IsEnabled());
}

TEST_F(Building, FillsTheFieldsOfABaseThatNoListNames) {
    RegisterCart();
    Play game(R"({ "Cart": { "Cart": { "grip": 3 } } })");
    EXPECT_EQ(messages, std::vector<std::string>());
    EXPECT_EQ(game.Get<Cart>("Cart").grip, 3);
}

TEST_F(Building, BadDataCostsOneThingAndSaysWhere) {
    struct Case {
        const char* text;
        const char* message;
    };
    const Case cases[] = {
        {R"({ "A": { "Bikke": {}, "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: no component \"Bikke\" (did you mean \"Bike\"?); left out"},
        {"{ \"A\": {\n \"Vehicle\": { \"topsped\": 1,\n \"topSpeed\": 5 } } }",
         "the test's scene:2: no field \"topsped\" (did you mean \"topSpeed\"?); left out"},
        {R"({ "A": { "Vehicle": { "mood": "Mery", "topSpeed": 5 } } })",
         "the test's scene:1: no Engine::(anonymous namespace)::Mood \"Mery\" (did you mean \"Merry\"?)"},
        {R"({ "A": { "Bike": { "topSpeed": 5, "saddle": "Sadle" }, "children": { "Saddle": {} } } })",
         "the test's scene:1: no object \"Sadle\" from A (did you mean \"Saddle\"?)"},
        {R"({ "A": { "Bike": { "topSpeed": 5, "saddle": "H" }, "children": { "C": {} } } })",
         "the test's scene:1: no object \"H\" from A"},
        {R"({ "A": { "Vehicle": { "topSpeed": 5 }, "acitve": false } })",
         "the test's scene:1: no word \"acitve\" (did you mean \"active\"?); left out"},
        {R"({ "A": { "Prices": {}, "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: no component \"Prices\"; left out"},
        {R"({ "A": { "Transform": null, "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: \"Transform\" is needed here and stays"},
        {R"({ "A": { "Rider": { "saddle": "." }, "Vehicle": null, "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: \"Vehicle\" is needed here and stays"},
        {R"({ "A": { "Rider": {}, "Vehicle": { "topSpeed": 5 } } })",
         "A (Rider) during OnFieldsSet Engine::Absent - no Engine::Transform here"},
        {R"({ "B": 7, "A": { "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: \"B\" should be a record, found a number; left out"},
        {R"({ "A": { "template": "Props/Non", "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: no template \"Props/Non\""},
        {R"({ "A": { "picture": "props/non", "Vehicle": { "topSpeed": 5 } } })",
         "the test's scene:1: there is no \"props/non\"; a plain shape stands in"},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.text);
        messages.clear();
        Play game(one.text);
        EXPECT_EQ(messages, std::vector<std::string>{one.message});
        EXPECT_EQ(game["A"].Get<Vehicle>()->topSpeed, 5);
    }
}

TEST_F(Building, ShortWordsMayStandAnywhere) {
    Play game(
        R"({ "A": { "order": 3, "color": "#FF0000", "SpriteRenderer": { "mirrored": true } }, "B": { "order": 3 } })");
    SpriteRenderer& sprite = game.Get<SpriteRenderer>("A");
    EXPECT_EQ(game["A"].Components().size(), 2u);
    EXPECT_EQ(sprite.Order(), 3);
    EXPECT_EQ(sprite.color, Color(1, 0, 0));
    EXPECT_EQ(messages,
              std::vector<std::string>{"the test's scene:1: \"order\" needs the component Sorted; left out"});
}

TEST_F(Building, WhatIsTakenAwayAgainIsForgotten) {
    Play game(R"({ "A": { "Vehicle": { "topSpeed": 5 }, "Vehicle": null } })");
    EXPECT_FALSE(game["A"].Get<Vehicle>());
    EXPECT_TRUE(messages.empty());
}

TEST_F(Building, TemplatesAreChangedByName) {
    files.Write("templates/Props/Bike.json", R"({ "Bike": { "Bike": { "topSpeed": 4, "saddle": "Saddle" },
        "children": { "Saddle": { "at": [0, 1] }, "Bell": {}, "Lamp": {} } } })");
    Play game(R"({ "Mine": { "template": "Props/Bike", "Bike": { "mood": "Sad" },
        "children": { "Saddle": { "at": [0, 2] }, "Bell": null, "Flag": {} } },
                   "Yours": { "template": "Props/Bike", "Bike": { "spare": "@Props/Bike" } } })");
    Bike &mine = game.Get<Bike>("Mine"), &yours = game.Get<Bike>("Yours");
    EXPECT_TRUE(messages.empty());
    EXPECT_EQ(mine.topSpeed, 4);
    EXPECT_EQ(mine.mood, Mood::Sad);
    EXPECT_EQ(mine.saddle->LocalPosition().y, 2);
    EXPECT_FALSE(mine.object->Find("Bell"));
    EXPECT_TRUE(mine.object->Find("Lamp") && mine.object->Find("Flag"));
    EXPECT_EQ(yours.saddle, yours.object->Find("Saddle")->transform);
    EXPECT_EQ(yours.spare->topSpeed, 4); // read without a copy
    EXPECT_FALSE(yours.spare->object->IsShown());
    EXPECT_TRUE(Copy(*yours.spare)->IsShown());
}

TEST_F(Building, NothingIsMadeOfItself) {
    files.Write("templates/Hen.json", R"({ "Hen": { "children": { "Egg": { "template": "Egg" } } } })");
    files.Write("templates/Egg.json", R"({ "Egg": { "children": { "Hen": { "template": "Hen" } } } })");
    Ref<Object> hen = Resources::Load<Object>("Hen");
    ASSERT_TRUE(hen && hen->Find("Egg/Hen"));
    EXPECT_TRUE(hen->Find("Egg/Hen")->Children().empty());
    EXPECT_EQ(messages.front(), "\"Hen\" needs itself before it is there");
}

TEST_F(Building, AssetsStayWithThoseWhoUseThem) {
    files.Write("settings/Shop/Prices.json",
                R"({ "Prices": { "diamonds": { "hat": 5 }, "growth": [[0, 0], [2, 4]] } })");
    Ref<Prices> prices = Resources::Load<Prices>("Shop/Prices");
    ASSERT_TRUE(prices);
    EXPECT_EQ(prices->diamonds["hat"], 5);
    EXPECT_EQ(prices->growth.At(2), 4);
    EXPECT_EQ(prices->Name(), "Prices");
    EXPECT_EQ(Resources::Load<Prices>("Shop/Prices"), prices);
    EXPECT_FALSE(Resources::Load<Prices>("shop/Prices"));
    EXPECT_EQ(Resources::LoadAll<Prices>("Shop").size(), 1u);

    prices->diamonds["hat"] = 6;
    Resources::Unload(*prices);
    Ref<Prices> fresh = Resources::Load<Prices>("Shop/Prices");
    Resources::UnloadUnused();
    EXPECT_EQ(fresh->diamonds["hat"], 5);
    EXPECT_EQ(prices->diamonds["hat"], 6);
}

} // namespace Engine
