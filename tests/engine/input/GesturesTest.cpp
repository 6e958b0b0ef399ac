#include "Play.h"

#include "engine/input/Gestures.h"

namespace Engine {

namespace {

/// Writes down what it is told, as "start1 down1 up1"; the number counts the fingers.
struct Listener : Tracked {
    std::string story;
    float turned = 0, parted = 0;

    Listener() {
        auto note = [this](Gestures::Told& event, const char* name) {
            event.Add(this, [this, name](const Gesture& gesture) {
                const std::string what = Text(name, gesture.touchCount);
                if (!story.ends_with(what)) story += (story.empty() ? "" : " ") + what;
                turned += gesture.angle;
                parted += name == std::string("in") ? -gesture.distance : gesture.distance;
            });
        };
        note(Gestures::onStart, "start");
        note(Gestures::onDown, "down");
        note(Gestures::onUp, "up");
        note(Gestures::onTwist, "twist");
        note(Gestures::onTwistEnd, "twistEnd");
        note(Gestures::onPinchIn, "in");
        note(Gestures::onPinchOut, "out");
        note(Gestures::onPinchEnd, "pinchEnd");
    }
    std::string Story() { return std::exchange(story, {}); }
};

} // namespace

TEST(Gestures, StartOnceAndEndWithTheFirstFingerThatIsLifted) {
    Play game;
    Listener told;
    game.Press({100, 100}, 1);
    game.Move({120, 100}, 1);
    game.Press({300, 100}, 2);
    game.Frame();
    EXPECT_EQ(told.Story(), "start1 down1 down2");
    game.Release(1);
    game.Run(0.1);
    game.Move({320, 200}, 2);
    game.Release(2); // the one that stayed says no more
    EXPECT_EQ(told.Story(), "up2");
    game.Tap({100, 100}, 3);
    EXPECT_EQ(told.Story(), "start1 up1");
    Fingers::Press(1, {100, 100});
    Fingers::Press(2, {300, 100});
    game.Frame();
    EXPECT_EQ(told.Story(), "start2");
}

TEST(Gestures, AThumbThatOnlyLiesThereHoldsNothingUp) {
    Play game;
    Listener told;
    game.Press({10, 300}, 1);
    game.Run(0.6);
    EXPECT_EQ(told.Story(), "start1 down1");
    game.Press({600, 300}, 2);
    game.Frame();
    EXPECT_EQ(told.Story(), "up1 start1 down1");
    game.Release(1);
    game.Frame();
    EXPECT_EQ(told.Story(), "down1");
    game.Release(2);
    EXPECT_EQ(told.Story(), "up1");
}

TEST(Gestures, WhoComesJustAsAThumbLeavesBeginsOne) {
    Play game;
    Listener told;
    game.Press({10, 300}, 1);
    game.Press({1200, 300}, 2);
    game.Release(1);
    game.Run(5);
    told.Story();
    Fingers::Release(2, {1200, 300});
    game.Press({600, 300}, 3);
    EXPECT_EQ(told.Story(), "start1");
}

/// She has looked at what the two have enlarged.
TEST(Gestures, EndAlsoWithASecondFingerThatHasKeptStill) {
    Play game;
    Listener told;
    game.Press({600, 300}, 1);
    game.Press({700, 300}, 2);
    game.Move({900, 300}, 2);
    game.Run(5);
    told.Story();
    game.Release(2);
    game.Frame();
    EXPECT_EQ(told.Story(), "pinchEnd2 up2");
}

TEST(Gestures, TwoFingersPinchAndTwist) {
    Play game;
    Listener told;
    game.Press({600, 300}, 1);
    game.Press({700, 300}, 2);
    game.Move({701, 301}, 2); // trembles
    EXPECT_EQ(told.Story(), "start1 down2");
    for (float x = 710; x <= 800; x += 10) game.Move({x, 300}, 2);
    EXPECT_EQ(told.Story(), "out2 down2 out2 down2 out2 down2 out2 down2 out2 down2 out2 down2 out2 down2 "
                            "out2 down2 out2 down2 out2 down2");
    EXPECT_NEAR(told.parted, 100, 2);
    told.turned = 0;
    for (float degrees = 10; degrees <= 90; degrees += 10)
        game.Move(Vec2(600, 300) + Vec2(std::cos(Radians(degrees)), std::sin(Radians(degrees))) * 200, 2);
    EXPECT_NEAR(told.turned, 90, 0.1f);
    told.Story();
    game.Release(1);
    EXPECT_EQ(told.Story(), "twistEnd2 pinchEnd2 up2");
}

TEST(Gestures, KeepWhatWasPickedFirst) {
    Play game(R"({ "Camera": { "Camera": {} },
        "Sticker": { "at": [3, 0], "picture": "none", "BoxCollider": { "size": [2, 2] } },
        "Canvas": { "Canvas": {}, "children": { "Button": { "at": [-200, 0], "size": [100, 100], "Image": {} } } } })");
    Listener owner;
    std::string picked;
    bool isOverUi = false;
    auto look = [&](const Gesture& gesture) {
        picked = gesture.picked ? gesture.picked->name : "nothing";
        isOverUi = gesture.IsOverUi();
    };
    Gestures::onStart.Add(&owner, look);
    Gestures::onPinchOut.Add(&owner, look);
    game.Tap({640, 100});
    EXPECT_EQ(picked, "nothing");
    game.Tap("Button");
    EXPECT_EQ(picked, "Button");
    EXPECT_TRUE(isOverUi);
    game.Press("Sticker", 1);
    game.Press({640, 100}, 2);
    game.Move({640, 20}, 2);
    EXPECT_EQ(picked, "Sticker");
    EXPECT_FALSE(isOverUi);
}

} // namespace Engine
