#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/input/SystemEvents.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"

#include <SDL.h>

using namespace Engine;

namespace {

/// A canvas of 700 x 700 pixels, and fingers on it. Places count from its middle.
class Ui : public Play {
public:
    explicit Ui(std::string_view elements)
        : Play(Text(R"({ "UI": { "Canvas": {}, "children": { )", elements, " } } }")) {
        Frame();
    }

    void Press(Vec2 at, int finger = 1) {
        Fingers::Press(finger, OnScreen(at));
        Frame();
    }
    void Move(Vec2 to, int finger = 1) {
        Fingers::Move(finger, OnScreen(to));
        Frame();
    }
    void Release(Vec2 at, int finger = 1) {
        Fingers::Release(finger, OnScreen(at));
        Frame();
    }
    void Tap(Vec2 at) {
        Press(at);
        Release(at);
    }

private:
    static Vec2 OnScreen(Vec2 at) { return at + Vec2(350, 350); }
};

struct Controls : testing::Test {
    Controls() { Screen::Resize(700, 700); }
    ~Controls() override { Screen::Resize(1280, 720); }
    Connections owner;
};

/// What an image is drawn with.
float Size(const Graphic& of) {
    Matrix place;
    Color color;
    Veils(of.GetRectangle()).Apply(place, color);
    return place.right.x;
}

} // namespace

TEST_F(Controls, AButtonAnswersInTheFrameOfTheTouch) {
    Ui ui(
        R"("Panel": { "Group": {}, "children": { "It": { "size": [100, 100], "Image": {}, "Button": {} } } })");
    auto& button = ui.Get<Button>("It");
    int clicks = 0;
    button.onClick.Add(&owner, [&] { ++clicks; });

    ui.Press({20, 0});
    EXPECT_LT(Size(ui.Get<Image>("It")), 1);
    EXPECT_EQ(clicks, 0);
    ui.Press({-20, 0}, 2); // a second finger changes nothing
    ui.Release({-20, 0}, 2);
    EXPECT_TRUE(button.IsPressed());
    ui.Release({20, 0});
    EXPECT_GE(clicks, 1);
    ui.Run(0.1);
    EXPECT_GT(Size(ui.Get<Image>("It")), 1) << "it hops";
    ui.Run(0.5);
    EXPECT_EQ(Size(ui.Get<Image>("It")), 1);

    clicks = 0;
    ui.Press({20, 0});
    ui.Release({200, 0});
    EXPECT_EQ(clicks, 0) << "let go beside it";
    ui.Run(0.1);
    ui.Tap({0, 0});
    EXPECT_EQ(clicks, 1);
    ui.Get<Group>("Panel").SetInteractable(false);
    EXPECT_LT(button.Shade().a, 1) << "it shows that a tap does nothing";
    ui.Tap({0, 0});
    EXPECT_EQ(clicks, 1);
    button.Click();
    EXPECT_EQ(clicks, 2) << "raised from code";
}

TEST_F(Controls, OneToggleOfAGroupIsOn) {
    Ui ui(R"("All": { "ToggleGroup": {}, "children": {
        "A": { "at": [-100, 0], "size": [80, 80], "Image": {}, "Toggle": { "group": "..", "on": true, "mark": "Mark" }, "children": { "Mark": { "Image": {} } } },
        "B": { "at": [0, 0], "size": [80, 80], "Image": {}, "Toggle": { "group": ".." } },
        "C": { "at": [100, 0], "size": [80, 80], "Image": {}, "Toggle": { "group": ".." } } } })");
    std::string heard;
    for (const char* name : {"A", "B", "C"})
        ui.Get<Toggle>(name).onChanged.Add(&owner,
                                           [&, name](bool on) { heard += Text(name, on ? "+" : "-"); });
    auto state = [&] {
        return Text(int(ui.Get<Toggle>("A").IsOn()), int(ui.Get<Toggle>("B").IsOn()),
                    int(ui.Get<Toggle>("C").IsOn()));
    };

    ui.Tap({0, 0});
    EXPECT_EQ(state(), "010");
    EXPECT_EQ(heard, "A-B+");
    EXPECT_FALSE(ui.Get<Image>("Mark").IsShown());
    ui.Tap({0, 0});
    EXPECT_EQ(state(), "010") << "the last one stays on";
    ui.Get<Toggle>("C").SetSilently(true);
    EXPECT_EQ(state(), "001");
    EXPECT_EQ(heard, "A-B+");
    ui.Get<ToggleGroup>("All").allowsNone = true;
    ui.Tap({100, 0});
    EXPECT_EQ(state(), "000");
}

TEST_F(Controls, ASliderFollowsItsFinger) {
    Ui ui(
        R"("It": { "size": [200, 40], "Image": {}, "Slider": { "min": 10, "max": 20, "isWhole": true, "knob": "Knob", "fill": "Fill" },
        "children": { "Fill": { "anchors": "FillLeft" }, "Knob": { "anchors": "Left", "size": [50, 50] } } })");
    auto& slider = ui.Get<Slider>("It");
    std::vector<float> heard;
    slider.onChanged.Add(&owner, [&](float value) { heard.push_back(value); });
    EXPECT_EQ(slider.Value(), 10) << "held in its range";
    ui.Press({0, 0});
    ui.Move({52, 100});
    ui.Move({500, 0});
    ui.Release({500, 0});
    EXPECT_EQ(heard, (std::vector<float>{15, 18, 20}));
    EXPECT_NEAR(ui.Get<Rectangle>("Fill").Size().x, 200, 1e-3);
    slider.SetSilently(12.3f);
    EXPECT_EQ(slider.Value(), 12);
    EXPECT_NEAR(ui["Knob"].transform->LocalPosition().x, -60, 1e-3);
    EXPECT_EQ(heard.size(), 3u);
}

TEST_F(Controls, AListIsPushedAndGlidesAndSwingsBack) {
    Ui ui(
        R"("It": { "size": [200, 300], "Image": {}, "ScrollView": { "horizontal": false, "content": "Content", "verticalBar": "Bar" }, "children": {
        "Content": { "anchors": "FillTop", "pivot": [0.5, 1], "size": [0, 1300], "children": {
            "Button": { "anchors": "Top", "at": [0, -150], "size": [200, 300], "Image": {}, "Button": {} } } },
        "Bar": { "anchors": "FillRight", "ScrollBar": { "handle": "Handle" }, "children": { "Handle": { "anchors": "Fill" } } } } })");
    auto& view = ui.Get<ScrollView>("It");
    int clicks = 0;
    float heard = -1;
    ui.Get<Button>("Button").onClick.Add(&owner, [&] { ++clicks; });
    view.onMoved.Add(&owner, [&](Vec2 position) { heard = position.y; });
    EXPECT_EQ(view.VerticalPosition(), 1);

    ui.Press({0, -100});
    for (int y = -90; y <= 100; y += 10) ui.Move({40, float(y)});
    EXPECT_NEAR(view.VerticalPosition(), 0.8f, 0.01f) << "200 of 1000, but for a wobble";
    EXPECT_EQ(heard, view.VerticalPosition());
    EXPECT_EQ(ui["Content"].transform->LocalPosition().x, 0);
    ui.Release({40, 100});
    EXPECT_EQ(clicks, 0) << "it was a drag";
    EXPECT_GT(view.Velocity().y, 400);
    ui.Run(0.2);
    EXPECT_LT(view.VerticalPosition(), 0.75f) << "it glides on";
    ui.Press({0, 0});
    EXPECT_EQ(view.Velocity(), Vec2()) << "until it is held";
    ui.Release({0, 0});

    view.SetVerticalPosition(1);
    EXPECT_NEAR(ui["Content"].transform->LocalPosition().y, 150, 1e-3);
    ui.Press({0, 100});
    ui.Move({0, 80});
    ui.Move({0, -100});
    const float beyond = 150 - ui["Content"].transform->LocalPosition().y;
    EXPECT_GT(beyond, 30);
    EXPECT_LT(beyond, 110) << "the end gives way a little";
    ui.Release({0, -100});
    ui.Run(1);
    EXPECT_NEAR(view.VerticalPosition(), 1, 1e-4);

    view.movement = ScrollView::Movement::Unlimited;
    view.SetVelocity({0, -3000});
    ui.Run(2);
    EXPECT_GT(view.VerticalPosition(), 1.5f);
    view.movement = ScrollView::Movement::Clamped;
    ui.Run(0.1);
    EXPECT_NEAR(view.VerticalPosition(), 1, 1e-4);

    EXPECT_NEAR(ui.Get<Rectangle>("Handle").Size().y, 300 * 300 / 1300.f, 1e-2);
    ui.Get<Rectangle>("Content").SetHeight(200);
    ui.Frame();
    EXPECT_FALSE(ui["It"].Find("Bar")->IsActive()) << "nothing to scroll";
}

TEST_F(Controls, ACardOfAListAnswersAFingerThatPressesLongAndSlidesALittle) {
    Ui ui(
        R"("It": { "size": [200, 300], "Image": {}, "ScrollView": { "content": "Content" }, "children": {
        "Content": { "size": [900, 900], "children": { "Card": { "size": [100, 100], "Image": {}, "Button": {} } } } } })");
    auto& card = ui.Get<Button>("Card");
    int clicks = 0;
    card.onClick.Add(&owner, [&] { ++clicks; });
    for (const double seconds : {0.4, 1., 3.})
        for (const Vec2 way : {Vec2{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
            clicks = 0;
            ui.TapLong("Card", seconds, way);
            EXPECT_EQ(clicks, 1) << seconds << " s, " << way.x << ", " << way.y;
        }

    // The list follows sideways only, and not with the first millimetres.
    ui.Get<ScrollView>("It").vertical = false;
    for (const Vec2 way : {Vec2{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
        clicks = 0;
        const Vec2 edge = Spot("Card").screen + way * 47, slide = way * 3.4f * Screen::pixelsPerMillimetre;
        ui.Play::Press(edge);
        for (int frame = 1; frame <= 30; ++frame) ui.Play::Move(edge + slide * float(frame) / 30);
        ui.Play::Release();
        EXPECT_EQ(clicks, 1) << "from its edge to " << way.x << ", " << way.y;
        ui.Run(2);
    }
    ui.Get<ScrollView>("It").vertical = true;

    const struct {
        const char* what;
        float millimetres;
        int frames;
        bool isTap;
    } slides[] = {{"a slow press", 7, 40, true}, {"a pull", 9, 40, false}, {"a push", 6, 3, false}};
    for (const auto& slide : slides) {
        clicks = 0;
        const Vec2 from = Spot("Card").screen, way{0, slide.millimetres * Screen::pixelsPerMillimetre};
        const float before = ui["Content"].transform->Position().y;
        ui.Play::Press(from);
        for (int frame = 1; frame <= slide.frames; ++frame)
            ui.Play::Move(from + way * float(frame) / float(slide.frames));
        EXPECT_GT(ui["Content"].transform->Position().y, before) << "the list follows at once";
        EXPECT_EQ(card.IsPressed(), slide.isTap) << slide.what;
        ui.Play::Release();
        EXPECT_EQ(clicks, slide.isTap) << slide.what;
        ui.Run(2);
    }
}

TEST_F(Controls, AListBelowAThumbThatHasSlippedObeysTheOtherHand) {
    Ui ui(
        R"("It": { "size": [200, 300], "Image": {}, "ScrollView": { "horizontal": false, "content": "Content" }, "children": {
        "Content": { "anchors": "FillTop", "pivot": [0.5, 1], "size": [0, 1300] } } })");
    const Vec2 middle = Spot("It").screen;
    ui.Play::Press(middle + Vec2(90, 0), 2);
    ui.Play::Move(middle + Vec2(90, 15), 2);
    ui.Run(0.6);
    ui.Play::Drag(middle - Vec2(0, 100), middle + Vec2(0, 100));
    EXPECT_LT(ui.Get<ScrollView>("It").VerticalPosition(), 0.85f);
}

TEST_F(Controls, ADragAcrossAnInnerListMovesTheOuterOne) {
    Ui ui(
        R"("Outer": { "size": [300, 300], "Image": {}, "ScrollView": { "horizontal": false, "content": "Page" }, "children": {
        "Page": { "size": [300, 900], "children": {
            "Inner": { "size": [300, 300], "Image": {}, "ScrollView": { "vertical": false, "content": "Row" }, "children": { "Row": { "size": [900, 300] } } } } } } })");
    ui.Press({0, 0});
    ui.Move({5, 30});
    ui.Move({5, 60});
    ui.Release({5, 60});
    EXPECT_GT(ui["Page"].transform->LocalPosition().y, 20);
    EXPECT_EQ(ui["Row"].transform->LocalPosition().x, 0);
    ui.Get<ScrollView>("Outer").Stop();
    ui.Press({0, 0});
    ui.Move({-30, 5});
    ui.Move({-60, 5});
    EXPECT_LT(ui["Row"].transform->LocalPosition().x, -20);
}

TEST_F(Controls, AFieldTakesWhatFits) {
    const struct {
        const char *fields, *typed, *text, *shown;
    } cases[] = {
        {R"()", "Кatя\b!", "Кat!", "Кat!"},
        {R"()", "<Zoë🦄", "Zoë", "Zoë"}, // the font has no unicorn
        {R"("text": "Zoë🦄")", "🐴\rZoë🦄s", "Zoë🦄s", "Zoë🦄s"},
        {R"("longest": 10)", "Schneewittchen\rSchneewittche", "Schneewitt", "Schneewitt"},
        {R"("longest": 3)", "Аня и", "Аня", "Аня"},
        {R"("kind": "Whole")", "-1a2-3", "-123", "-123"},
        {R"("kind": "Pin", "longest": 4)", "12x345", "1234", "••••"},
    };
    for (const auto& one : cases) {
        Ui ui(
            Text(R"("It": { "size": [300, 60], "Image": {}, "InputField": { "label": "Text", "hint": "Hint")",
                 *one.fields ? ", " : "", one.fields,
                 R"( }, "children": { "Text": { "Label": {} }, "Hint": { "Label": { "text": "?" } } } })"));
        auto& field = ui.Get<InputField>("It");
        std::string heard, ended;
        field.onChanged.Add(&owner, [&](std::string text) { heard = text; });
        field.onEnded.Add(&owner, [&](std::string text) { ended = text; });
        const std::string before = field.GetText();
        Keys::Type("no");
        ui.Frame();
        EXPECT_EQ(field.GetText(), before) << "not before the tap";
        ui.Tap({0, 0});
        EXPECT_TRUE(Keys::IsTextWanted());
        Keys::Type(one.typed);
        ui.Frame();
        EXPECT_EQ(field.GetText(), one.text);
        EXPECT_EQ(heard, one.text);
        EXPECT_EQ(ui.Get<Label>("Text").text, one.shown);
        EXPECT_FALSE(ui.Get<Label>("Hint").IsShown());
        ui.Press({300, 300});
        EXPECT_EQ(ended, one.text);
        EXPECT_FALSE(Keys::IsTextWanted());
    }
}

TEST_F(Controls, ANameMayHaveAHeart) {
    Ui ui(R"("It": { "template": "UI/InputField" })");
    ui.Tap({0, 0});
    Keys::Type("Mia <3");
    ui.Frame();
    EXPECT_EQ(ui.Get<InputField>("It").GetText(), "Mia <3");
}

TEST_F(Controls, AKeyboardThatIsPutAwayStaysAway) {
    Ui ui(R"("It": { "size": [300, 60], "Image": {}, "InputField": {} })");
    const auto& field = ui.Get<InputField>("It");
    const auto frame = [&] {
        SystemEvents::Take();
        ui.Frame();
    };
    for (int time = 0; time < 2; ++time) {
        ui.Tap({0, 0});
        frame();
        frame();
        EXPECT_TRUE(SDL_IsTextInputActive());
        EXPECT_TRUE(field.IsEdited());
        SDL_StopTextInput(); // by the phone's own button
        frame();
        EXPECT_FALSE(field.IsEdited());
        frame();
        EXPECT_FALSE(SDL_IsTextInputActive());
    }
}

TEST_F(Controls, AJoystickFollowsTheFirstFingerAndSpringsBack) {
    Ui ui(R"("Stick": { "size": [200, 200], "Image": {}, "Joystick": { "knob": "Knob", "reach": 50 },
                        "children": { "Knob": { "size": [80, 80] } } })");
    const Joystick& stick = ui.Get<Joystick>("Stick");
    ui.Press({2, 0});
    EXPECT_EQ(stick.Direction(), Vec2());
    ui.Move({25, 0});
    EXPECT_LT(Distance(stick.Direction(), {0.5f, 0}), 0.01f);
    ui.Move({-180, 240}); // far off its rectangle
    ui.Press({40, 0}, 2);
    ui.Release({40, 0}, 2);
    EXPECT_LT(Distance(stick.Direction(), {-0.6f, 0.8f}), 0.01f);
    EXPECT_LT(Distance(stick.knob->LocalPosition(), Vec3(-30, 40)), 0.5f);
    ui.Release({-180, 240});
    EXPECT_EQ(stick.Direction(), Vec2());
    EXPECT_EQ(stick.knob->LocalPosition(), Vec3());

    ui.Press({-50, 0}); // a thumb that holds the tablet, too
    ui.Run(0.6);
    ui.Press({50, 0}, 2);
    ui.Frame(); // the thumb has made room
    EXPECT_EQ(stick.Direction(), Vec2(1, 0));
    ui.Move({0, 50}, 2);
    ui.Run(0.6);
    ui.Press({0, -50}, 3);
    ui.Frame();
    EXPECT_EQ(stick.Direction(), Vec2(0, 1)) << "it steers, though it pauses";
    ui.Move({50, 0}, 2);
    ui.Release({-50, 0});
    EXPECT_EQ(stick.Direction(), Vec2(1, 0));
    ui.Release({50, 0}, 2);
    EXPECT_EQ(stick.Direction(), Vec2());

    ui.Press({40, 0});
    stick.object->SetActive(false);
    stick.object->SetActive(true);
    EXPECT_EQ(stick.Direction(), Vec2());
}

TEST_F(Controls, AThumbThatWaitsWhereAJoystickComesTakesItOnceItMoves) {
    Ui ui(R"("Stick": { "size": [200, 200], "Image": {}, "Joystick": { "knob": "Knob", "reach": 50 },
                        "children": { "Knob": { "size": [80, 80] } } },
             "Sign": { "size": [400, 400], "Image": {}, "Button": {} })");
    const Joystick& stick = ui.Get<Joystick>("Stick");
    Object& cover = ui["Sign"];
    for (const bool isCovered : {false, true}) {
        SCOPED_TRACE(isCovered ? "behind a button" : "not there yet");
        cover.SetActive(isCovered);
        stick.object->SetActive(isCovered);
        ui.Press({30, 0});
        ui.Move({60, 0}); // it is impatient
        ui.Run(1);
        EXPECT_EQ(stick.Direction(), Vec2());
        cover.SetActive(false);
        stick.object->SetActive(true);
        ui.Move({62, 1}); // and trembles
        ui.Run(1);
        EXPECT_EQ(stick.Direction(), Vec2());
        ui.Move({0, 40});
        EXPECT_LT(Distance(stick.Direction(), {0, 0.8f}), 0.01f);
        ui.Move({-300, 0}); // far off its rectangle
        EXPECT_LT(Distance(stick.Direction(), {-1, 0}), 0.01f);
        ui.Release({-300, 0});
        EXPECT_EQ(stick.Direction(), Vec2());
    }
    ui.Press({200, 0}); // beside it
    ui.Move({0, 40});
    EXPECT_EQ(stick.Direction(), Vec2());
}
