#include "Play.h"

#include "engine/draw/Sorted.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/input/TapSeries.h"
#include "engine/physics/Colliders.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScrollView.h"

namespace Engine {

namespace {

std::string story;

void Tell(const std::string& what) { story += story.empty() ? what : ", " + what; }
std::string Story() { return std::exchange(story, {}); }

/// Notes down each moment that its object hears of.
template <class... Moments> class Noting : public Component, public Moments... {
protected:
    void Note(std::string_view what) { Tell(Text(object->name, " ", what)); }
};

class Hovered : public Noting<IPointerEnter, IPointerExit> {
public:
    void OnPointerEnter(PointerEvent&) override { Note("enter"); }
    void OnPointerExit(PointerEvent&) override { Note("exit"); }
};

class Tapped : public Noting<IPointerDown, IPointerUp, IPointerClick> {
public:
    void OnPointerDown(PointerEvent&) override { Note("down"); }
    void OnPointerUp(PointerEvent&) override { Note("up"); }
    void OnPointerClick(PointerEvent&) override { Note("click"); }
};

class Carried : public Noting<IBeginDrag, IDrag, IEndDrag> {
public:
    bool isHiddenByFirstMove = false;
    FIELDS(isHiddenByFirstMove)

    void OnBeginDrag(PointerEvent&) override { Note("begin"); }
    void OnDrag(PointerEvent& event) override {
        if (!hasMoved) Note("drag");
        hasMoved = true;
        if (isHiddenByFirstMove) object->SetActive(false);
        transform->SetPosition(
            Vec2(event.camera ? event.camera->ScreenToWorld(event.position) : transform->Position()));
    }
    void OnEndDrag(PointerEvent&) override { Note("end"); }

private:
    bool hasMoved = false;
};

class Taker : public Noting<IDrop> {
public:
    void OnDrop(PointerEvent& event) override { Note("takes " + event.dragged->name); }
};

COMPONENT(Hovered, Component)
COMPONENT(Tapped, Component)
COMPONENT(Carried, Component)
COMPONENT(Taker, Component)

/// 1280 x 720 pixels show 13 units of height, so a unit is 55.4 pixels; 0,0 is the middle.
class Pointers : public testing::Test {
protected:
    Pointers() {
        RegisterHovered();
        RegisterTapped();
        RegisterCarried();
        RegisterTaker();
        Story();
    }
    static std::string World(std::string_view objects) {
        return Text(R"({ "Camera": { "Camera": {}, "PointerRaycaster": {} }, )", objects, " }");
    }
    static std::string Screen(std::string_view elements) {
        return Text(R"({ "Canvas": { "Canvas": {}, "children": { )", elements, " } } }");
    }
    /// A button that is gone once it is clicked, and one behind it.
    struct TwoButtons : Play {
        explicit TwoButtons(Vec2 size)
            : Play(Screen(Text(R"("New": { "size": [1280, 720], "Image": {}, "Button": {} },
                                  "Old": { "size": [)",
                               size.x, ", ", size.y, R"(], "Image": {}, "Button": {} })"))) {
            for (const char* name : {"Old", "New"})
                Get<Button>(name).onClick.Add(&(*this)[name], [this, name] {
                    Tell(name);
                    (*this)[name].SetActive(false);
                });
        }
    };
};

} // namespace

TEST_F(Pointers, AClickIsAPressAndAReleaseOnTheSameThing) {
    Play game(
        Screen(R"("Left":  { "at": [-200, 0], "size": [100, 100], "Image": {}, "Hovered": {}, "Tapped": {} },
                        "Right": { "at": [200, 0], "size": [100, 100], "Image": {}, "Tapped": {},
                                   "children": { "Icon": { "size": [50, 50], "Image": {} } } })"));
    game.Tap("Left");
    EXPECT_EQ(Story(), "Left enter, Left down, Left up, Left click, Left exit");
    game.Tap("Icon");
    EXPECT_EQ(Story(), "Right down, Right up, Right click");
    game.Drag("Left", "Right"); // whoever got the press gets the release
    EXPECT_EQ(Story(), "Left enter, Left down, Left exit, Left up");
    game.Press("Left", 1);
    game.Press("Right", 2);
    Story();
    game.Release(1);
    game.Release(2);
    EXPECT_EQ(Story(), "Left up, Left click, Left exit, Right up, Right click");
}

TEST_F(Pointers, AThumbThatOnlyLiesThereKeepsItsPressButClicksNothing) {
    Play game(
        Screen(R"("Left":  { "at": [-200, 0], "size": [100, 100], "Image": {}, "Hovered": {}, "Tapped": {} },
                        "Right": { "at": [200, 0], "size": [100, 100], "Image": {}, "Tapped": {} })"));
    game.Press("Left", 1);
    game.Run(0.6);
    Story();
    game.Tap("Right", 2);
    EXPECT_EQ(Story(), "Right down, Right up, Right click"); // Left is still pressed
    game.Release(1);
    EXPECT_EQ(Story(), "Left up, Left exit");
}

TEST_F(Pointers, NothingIsClickedWhenTheProgramLosesTheScreen) {
    Play game(Screen(R"("Bin": { "size": [100, 100], "Image": {}, "Tapped": {} })"));
    game.Press("Bin");
    Fingers::ReleaseAll();
    game.Run(0.1);
    EXPECT_EQ(Story(), "Bin down, Bin up");
}

TEST_F(Pointers, AButtonThatGoesWhenItIsTappedIsHeardAllTheSame) {
    Play game(Screen(R"("Done": { "size": [100, 100], "Image": {}, "Button": {}, "Tapped": {} })"));
    Object& done = game["Done"];
    done.Get<Button>()->onClick.Add(&done, [&] { done.SetActive(false); });
    game.Tap("Done");
    EXPECT_EQ(Story(), "Done down, Done up, Done click");
    EXPECT_FALSE(done.IsActive());
}

/// What she taps goes, and there is something else below.
TEST_F(Pointers, WhoTapsOnClicksOnlyWhatWasThereAtTheFirst) {
    const float slide = 1.4f * Fingers::Wobble();
    const auto press = [=](Play& game, Vec2 at, double seconds, float way) {
        game.Press(at);
        game.Run(seconds / 2);
        game.Move(at + Vec2(way, 0));
        game.Run(seconds / 2);
        game.Release();
    };
    struct {
        const char* what;
        double seconds, pause; // of a press, and between two
        float aside, way;      // pixels from one press to the next, and within each
        int presses;
        const char* story;
        bool isInList = false;
    } const cases[] = {
        {"quick taps", 0.05, 0.15, 0, 0, 3, "Old"},
        {"slower ones", 0.05, 0.6, 0, 0, 3, "Old"},
        {"one each second", 0.05, 1, 0, 0, 3, "Old"},
        {"long presses", 3, 1, 0, 0, 3, "Old"},
        {"long ones that slide", 0.4, 0.6, 0, slide, 3, "Old"},
        {"long ones that push a list", 0.4, 0.6, 0, slide, 3, "Old", true},
        {"with a pause", 0.05, 1.2, 0, 0, 2, "Old, New"},
        {"tapping beside it", 0.05, 0.15, 110, 0, 2, "Old, New"},
        {"drags", 0.1, 0.15, 0, 45, 3, "Old, New"},
        {"for nine seconds and more", 0.05, 0.95, 0, 0, 11, "Old, New"},
    };
    for (const auto& one : cases) {
        const std::string buttons = R"("New": { "size": [300, 100], "Image": {}, "Button": {} },
                                       "Old": { "size": [200, 100], "Image": {}, "Button": {} })";
        const std::string list = Text(
            R"("List": { "size": [400, 100], "ScrollView": { "content": "Row", "vertical": false }, "children": {
                "Row": { "size": [1000, 100], "children": { )",
            buttons, " } } } }");
        Play game(Screen(one.isInList ? list : buttons));
        for (const char* name : {"Old", "New"})
            game.Get<Button>(name).onClick.Add(&game[name], [&game, name] {
                Tell(name);
                game[name].SetActive(false);
            });
        const Vec2 place = Spot("Old").screen;
        for (int i = 0; i < one.presses; ++i) {
            press(game, place + Vec2(one.aside * float(i), 0), one.seconds, one.way);
            game.Run(one.pause);
        }
        EXPECT_EQ(Story(), one.story) << one.what;
    }
    Play game(Screen(R"("Late": { "active": false, "size": [200, 100], "Image": {}, "Tapped": {} })"));
    for (int tap = 0; tap < 3; ++tap) game.Tap({640, 360});
    game["Canvas"].Find("Late")->SetActive(true);
    game.Tap({640, 360});
    EXPECT_EQ(Story(), "Late down, Late up, Late click") << "she has waited for it";
}

/// She taps a button at its left. The next taps are hers, too, or her brother's.
TEST_F(Pointers, WhatComesUnderAButtonThatWasTappedTakesNoTapsAnywhereOnItWhileItStillIs) {
    struct {
        const char* what;
        Vec2 size;               // of the button
        std::vector<float> taps; // pixels from the first; each comes 0.45 s after the last
        const char* story;
    } const cases[] = {
        {"he taps once", {200, 100}, {0, 100}, "Old"},
        {"both tap on and on", {200, 100}, {0, 100, 0, 100, 0, 100, 0, 100}, "Old"},
        {"she taps on, some millimetres beside the last tap", {200, 100}, {0, 30, 35, 30, 35}, "Old"},
        {"a small child scatters her taps", {200, 100}, {0, 60, 90, 50, 80, 110, 70}, "Old"},
        {"she goes on to what has come there", {200, 100}, {0, 50, 55, 50}, "Old, New"},
        {"or farther off", {200, 100}, {0, 100, 100, 100}, "Old, New"},
        {"she closes a panel by a tap beside it", {1280, 720}, {0, 100}, "Old, New"},
    };
    for (const auto& one : cases) {
        TwoButtons game(one.size);
        for (const float aside : one.taps) {
            game.Tap({600 + aside, 360});
            game.Run(0.45);
        }
        EXPECT_EQ(Story(), one.story) << one.what;
    }
}

/// She presses long, three times; he does so once, before her first press has opened something or after.
TEST_F(Pointers, LongPressesOfTwoOnAButtonTakeNothingThatComesThereEither) {
    for (const int his : {4, 14}) { // tenths of a second
        TwoButtons game({200, 100});
        for (int time = 0; time < 34; ++time) {
            if (time % 12 == 0) game.Press({600, 360}, 1);
            if (time == his) game.Press({700, 360}, 2);
            if (time % 12 == 8) game.Release(1);
            if (time == his + 7) game.Release(2);
            game.Run(0.1);
        }
        EXPECT_EQ(Story(), "Old") << his;
    }
}

/// The plus is tapped twice, and another button in between. A dress comes where the plus is.
TEST_F(Pointers, ATapElsewhereLeavesEachChildHerSeries) {
    struct {
        const char *what, *opener;
        bool isHeld; // the plus, while the other one is tapped
        const char* story;
    } const cases[] = {
        {"she taps when he has opened it", "Plus", false, "Plus, Kind"},
        {"she taps before he lifts his finger", "Plus", true, "Kind, Plus"},
        {"one child has gone on, and means what that brings", "Kind", false, "Plus, Kind, Dress"},
    };
    for (const auto& one : cases) {
        Play game(Screen(R"("Plus": { "size": [200, 100], "Image": {}, "Button": {} },
                            "Kind": { "at": [300, 0], "size": [100, 100], "Image": {}, "Button": {} },
                            "Dress": { "active": false, "size": [200, 100], "Image": {}, "Button": {} })"));
        Object& canvas = game["Canvas"];
        for (const char* name : {"Plus", "Kind", "Dress"})
            canvas.Find(name)->Get<Button>()->onClick.Add(&canvas, [&canvas, &one, name] {
                Tell(name);
                if (std::string_view(name) == one.opener) canvas.Find("Dress")->SetActive(true);
            });
        game.Press({640, 360}, 1);
        if (!one.isHeld) game.Release(1);
        game.Run(0.3);
        game.Tap("Kind", 2);
        if (one.isHeld) game.Release(1);
        game.Run(0.3);
        game.Tap({640, 360}, 1);
        EXPECT_EQ(Story(), one.story) << one.what;
    }
}

/// He taps "Old", which goes or stays; she taps at another place, where something comes just then.
TEST_F(Pointers, NobodyMeansWhatHasOnlyJustComeButInANewSceneSheMay) {
    struct {
        double later; // s after it has come
        bool stays, isNewScene;
        const char* story;
    } const cases[] = {{0, false, false, "Old"},
                       {0.2, false, false, "Old"},
                       {0.2, true, false, "Old"},
                       {0.4, true, false, "Old, New"},
                       {0, false, true, "Old, New"}};
    for (const auto& one : cases) {
        const std::string screen =
            Screen(R"("Old": { "at": [-200, 0], "size": [100, 100], "Image": {}, "Button": {} },
                      "New": { "active": false, "at": [200, 0], "size": [100, 100], "Image": {}, "Button": {} })");
        Play game(screen);
        const auto listen = [&game](const char* name) {
            game["Canvas"].Find(name)->Get<Button>()->onClick.Add(&game["Canvas"], [name] { Tell(name); });
        };
        listen("Old");
        game.Tap("Old", 1);
        if (one.isNewScene) Scene::FromText("Next", screen);
        listen("New");
        game["Canvas"].Find("Old")->SetActive(one.stays);
        game["Canvas"].Find("New")->SetActive(true);
        game.Run(one.later);
        game.Tap("New", 2);
        EXPECT_EQ(Story(), one.story) << one.later;
    }
}

/// What she tapped has gone. In its place lies something that was there before, or has only come.
TEST_F(Pointers, WhoPullsThePictureMeansWhatIsThereNow) {
    struct {
        const char* what;
        std::optional<Vec2> pull; // where it begins
        bool isNew;
        const char* story;
    } const cases[] = {{"no pull", {}, false, "Old"},
                       {"from elsewhere", {{640, 100}}, false, "Old, New"},
                       {"from beside her tap", {{690, 360}}, false, "Old, New"},
                       {"that was her brother", {{690, 360}}, true, "Old"}};
    for (const auto& one : cases) {
        TwoButtons game({200, 100});
        Object& next = game["New"];
        Rectangle::Of(next)->SetSize({300, 100});
        if (one.isNew) next.SetActive(false);
        game.Tap({640, 360});
        next.SetActive(true);
        if (one.pull) game.Drag(*one.pull, *one.pull + Vec2(260, 0));
        game.Run(0.2);
        game.Tap({640, 360});
        EXPECT_EQ(Story(), one.story) << one.what;
    }
}

/// She holds the tablet with it, and goes from one scene to the next.
TEST_F(Pointers, AThumbThatLiesThereSinceTheLastSceneTakesNoTapsFromThisOne) {
    const std::string screen = Screen(R"("Button": { "size": [200, 100], "Image": {}, "Button": {} })");
    Play game(screen);
    game.Press({600, 360}, 1);
    game.Run(1.5);
    Scene::FromText("Next", screen);
    game.Get<Button>("Button").onClick.Add(&game["Button"], [] { Tell("clicked"); });
    game.Run(0.5);
    game.Tap({660, 360}, 2);
    EXPECT_EQ(Story(), "clicked");
}

TEST_F(Pointers, QuickTapsOnNeighboursAllClick) {
    Play game(Screen(R"("Red": { "at": [-8, 0], "size": [16, 100], "Image": {}, "Button": {} },
                        "Blue": { "at": [8, 0], "size": [16, 100], "Image": {}, "Button": {} })"));
    for (const char* name : {"Red", "Blue"})
        game.Get<Button>(name).onClick.Add(&game[name], [name] { Tell(name); });
    const float apart = Spot("Blue").screen.x - Spot("Red").screen.x;
    ASSERT_LT(apart, 2 * Fingers::Wobble()) << "near enough for one series";
    for (const char* name : {"Red", "Blue", "Blue", "Red"}) {
        game.Tap(name);
        game.Run(0.15);
    }
    EXPECT_EQ(Story(), "Red, Blue, Blue, Red");
}

TEST_F(Pointers, WhatComesBesideATappedThingIsNoNeighbour) {
    Play game(Screen(R"("Language": { "at": [0, 40], "size": [200, 80], "Image": {}, "Button": {} },
                        "English": { "active": false, "at": [0, -40], "size": [200, 80], "Image": {}, "Button": {} })"));
    for (const char* name : {"Language", "English"})
        game["Canvas"].Find(name)->Get<Button>()->onClick.Add(&game["Canvas"], [&game, name] {
            Tell(name);
            game["Canvas"].Find("English")->SetActive(true);
        });
    const Vec2 edge{640, 362};
    game.Tap(edge);
    game.Run(0.3);
    game.Tap(edge - Vec2(0, 4));
    game.Run(0.3);
    EXPECT_EQ(Story(), "Language");
    game.Run(1.2);
    game.Tap(edge - Vec2(0, 4));
    EXPECT_EQ(Story(), "English");
}

TEST_F(Pointers, WhoTapsOnClicksWhatHasSettledThere) {
    for (const bool isDown : {false, true}) { // as it settles
        Play game(Screen(R"("Old": { "size": [200, 100], "Image": {}, "Button": {} },
                            "New": { "active": false, "size": [200, 100], "Image": {}, "Button": {} })"));
        for (const char* name : {"Old", "New"})
            game["Canvas"].Find(name)->Get<Button>()->onClick.Add(&game["Canvas"], [name] { Tell(name); });
        const auto press = [&] {
            game.Press({640, 360});
            game.Run(0.3);
        };
        const auto release = [&] {
            game.Release();
            game.Run(0.2);
        };
        press();
        release();
        game["Canvas"].Find("Old")->SetActive(false);
        game["Canvas"].Find("New")->SetActive(true);
        press();
        if (!isDown) release();
        EXPECT_EQ(Story(), "Old");
        TapSeries::StartAnew();
        if (isDown) release();
        press();
        release();
        EXPECT_EQ(Story(), "New") << isDown;
    }
}

TEST_F(Pointers, TheMouseHoversAndTurnsItsWheel) {
    Play game(Screen(R"("Left": { "size": [100, 100], "Image": {}, "Hovered": {}, "Tapped": {} })"));
    Fingers::SetMousePosition(Spot("Left").screen);
    game.Frame();
    game.Tap("Left", Fingers::mouse);
    EXPECT_EQ(Story(), "Left enter, Left down, Left up, Left click");
    float turned = 0;
    game["Left"]
        .Add<PointerTrigger>()
        ->On(PointerMoment::Scroll)
        .Add(&game["Left"], [&](PointerEvent& event) { turned += event.wheel; });
    Fingers::TurnWheel(2);
    game.Run(0.1);
    EXPECT_EQ(turned, 2);
    Fingers::SetMousePosition({5, 5});
    game.Frame();
    EXPECT_EQ(Story(), "Left exit");
}

TEST_F(Pointers, TheFrontMostThingOfTheWorldHearsOfIt) {
    Play game(
        World(R"("Back":  { "picture": "none", "order": 1, "BoxCollider": { "size": [4, 2] }, "Tapped": {} },
                       "Front": { "at": [1, 0], "picture": "none", "order": 2, "BoxCollider": { "size": [2, 2] } },
                       "Panel": { "Canvas": { "mode": "Camera", "camera": "/Camera", "layer": "Default", "order": 2 }, "children": {
                           "Cover": { "at": [-80, 0], "size": [50, 200], "Image": {} } } })"));
    auto tapAt = [&](float x) {
        game.Tap(Vec2(Camera::Main()->WorldToScreen({x, 0})));
        return Story();
    };
    EXPECT_EQ(tapAt(-0.5f), "Back down, Back up, Back click");
    EXPECT_EQ(tapAt(0.5f), "");  // Front covers it, though it does not care
    EXPECT_EQ(tapAt(-1.5f), ""); // and so does the panel,
    game.Get<Sorted>("Back").SetOrder(3);
    EXPECT_EQ(tapAt(-1.5f), "Back down, Back up, Back click"); // unless the thing stands before it
    game.Get<PointerRaycaster>("Camera").SetEnabled(false);
    EXPECT_EQ(tapAt(-0.5f), "");
}

TEST_F(Pointers, DragsAndDrops) {
    // The plate lies under a cloth that takes nothing.
    const char* scene = R"("Plate": { "at": [5, 0], "BoxCollider": { "size": [2, 2] }, "Taker": {} },
                           "Cloth": { "at": [5, 0], "picture": "none", "BoxCollider": {} },
                           "Cake":  { "at": [0, 0], "picture": "none", "order": 5, "BoxCollider": {}, "Carried": {} })";
    struct {
        const char* what;
        std::function<void(Play&)> prepare;
        Vec2 to;
        const char* story;
    } const cases[] = {
        {"a wobble", {}, {0.1f, 0}, ""},
        {"onto nothing", {}, {2, 2}, "Cake begin, Cake drag, Cake end"},
        {"the carried thing covers what lies below", {}, {5, 0}, "Cake begin, Cake drag, Cake end"},
        {"with its collider off",
         [](Play& game) {
             game["Cake"]
                 .Add<PointerTrigger>()
                 ->On(PointerMoment::BeginDrag)
                 .Add(&game["Cake"], [&](PointerEvent&) { game.Get<Collider>("Cake").SetEnabled(false); });
         },
         {5, 0},
         "Cake begin, Cake drag, Plate takes Cake, Cake end"},
        {"switched off on the way",
         [](Play& game) { game.Get<Carried>("Cake").isHiddenByFirstMove = true; },
         {5, 0},
         "Cake begin, Cake drag"},
        {"without the component",
         [](Play& game) { game.Get<Carried>("Cake").SetEnabled(false); },
         {5, 0},
         ""},
    };
    for (const auto& one : cases) {
        Play game(World(scene));
        if (one.prepare) one.prepare(game);
        game.Drag("Cake", Vec2(Camera::Main()->WorldToScreen(one.to)));
        EXPECT_EQ(Story(), one.story) << one.what;
    }
}

TEST_F(Pointers, WhatIsDestroyedUnderTheFingerHearsNoMore) {
    Play game(World(
        R"("Bubble": { "picture": "none", "BoxCollider": {}, "Tapped": {}, "Carried": {}, "Hovered": {} },
                       "Behind": { "order": -1, "picture": "none", "BoxCollider": {}, "Tapped": {} })"));
    game.Press("Bubble");
    Destroy(&game["Bubble"]);
    game.Frame();
    Story();
    game.Move(Spot(700, 360));
    game.Release();
    EXPECT_EQ(Story(), ""); // the one behind was not pressed
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

/// A picture in a list: upwards it is taken out, sideways the list scrolls.
TEST_F(Pointers, ADragCanBePassedOnToTheListAroundIt) {
    class Icon : public Noting<IBeginDrag, IDrag> {
    public:
        void OnBeginDrag(PointerEvent& event) override {
            if (std::abs(event.delta.y) > std::abs(event.delta.x)) return Note("taken out");
            Ref<ScrollView> list = object->GetAbove<ScrollView>();
            event.dragged = list->object;
            list->OnBeginDrag(event);
        }
        void OnDrag(PointerEvent&) override {}
    };
    Play game(Screen(
        R"("List": { "size": [400, 100], "ScrollView": { "content": "Row", "vertical": false, "glides": false }, "children": {
                          "Row": { "size": [1000, 100], "children": { "Cell": { "size": [80, 80], "Image": {}, "Button": {} } } } } })"));
    game["Cell"].Add<Icon>();
    int clicks = 0;
    game.Get<Button>("Cell").onClick.Add(&game["Cell"], [&] { ++clicks; });
    const float before = game["Row"].transform->Position().x;
    game.Press("Cell");
    game.Move(Spot(600, 360));
    EXPECT_FALSE(game.Get<Button>("Cell").IsPressed()) << "a button of a list that scrolls is let go";
    game.Move(Spot(560, 360));
    game.Release();
    EXPECT_NEAR(game["Row"].transform->Position().x, before - 80 + Fingers::Wobble(), 1);
    EXPECT_EQ(clicks, 0);
    EXPECT_EQ(Story(), "");
    game.Drag("Cell", Vec2(Spot("Cell").screen + Vec2(0, 200)));
    EXPECT_EQ(Story(), "Cell taken out");
}

TEST_F(Pointers, CanBeSwitchedOff) {
    Play game(Screen(R"("Left": { "size": [100, 100], "Image": {}, "Tapped": {}, "Carried": {} })"));
    EXPECT_FALSE(PointerDispatcher::IsOverUi(Spot("Left").screen)) << "nobody has touched anything yet";
    game.Press("Left");
    EXPECT_TRUE(PointerDispatcher::IsFingerOverUi(1));
    EXPECT_EQ(PointerDispatcher::Current()->selected, &game["Left"]);
    game.Move(Spot(700, 360));
    EXPECT_EQ(Story(), "Left down, Left begin, Left drag");
    Ref<PointerDispatcher> dispatcher = PointerDispatcher::Current();
    dispatcher->SetEnabled(false);
    EXPECT_EQ(Story(), "Left up, Left end"); // nothing stays pressed
    game.Release();
    game.Tap("Left");
    EXPECT_EQ(Story(), "");
    EXPECT_FALSE(PointerDispatcher::IsOverUi(Spot("Left").screen));
    dispatcher->SetEnabled(true);
    game.Tap("Left");
    EXPECT_EQ(Story(), "Left down, Left up, Left click");
    EXPECT_FALSE(PointerDispatcher::IsOverUi({5, 5}));
}

/// Dance mats and switches hear of a press on their collider without any dispatcher.
TEST_F(Pointers, CollidersArePressedBySeveralFingers) {
    class Mat : public Noting<> {
        void OnPointerPressed() override { Note("pressed"); }
        void OnPointerReleased() override { Note("released"); }
    };
    Play game(R"({ "Camera": { "Camera": {} },
        "A": { "at": [-3, 0], "picture": "none", "BoxCollider": { "size": [2, 2] } },
        "B": { "at": [3, 0], "picture": "none", "BoxCollider": { "size": [2, 2] } },
        "Note": { "at": [3, 0], "picture": "none", "order": 3, "BoxCollider": { "size": [2, 2] } },
        "Canvas": { "Canvas": { "mode": "Camera", "camera": "/Camera", "order": 5 }, "children": { "Bar": { "anchors": "FillBottom", "size": [0, 100], "Image": {} } } } })");
    for (const char* name : {"A", "B"}) game[name].Add<Mat>();
    PointerDispatcher::Ensure()->SetEnabled(false);
    game.Press("A", 1);
    game.Press("B", 2); // through the note, which does not listen
    game.Release(1);
    game.Move(Spot(640, 600), 2);
    game.Release(2);
    EXPECT_EQ(Story(), "A pressed, B pressed, A released, B released");
    game["A"].transform->SetPosition({0, -6});
    game.Tap("A"); // lies under the bar
    EXPECT_EQ(Story(), "");
    game["Bar"].Add<BoxCollider>()->SetSize({9999, 100});
    game["Bar"].Add<Mat>();
    game.Tap("Bar"); // its own picture does not cover it
    EXPECT_EQ(Story(), "Bar pressed, Bar released");
}

} // namespace Engine
