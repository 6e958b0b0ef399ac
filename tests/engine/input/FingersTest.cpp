#include "Play.h"

#include "engine/device/Screen.h"
#include "engine/ui/Control.h"

namespace Engine {

TEST(Fingers, AQuickTapIsNeverLost) {
    Play game;
    Fingers::Press(1, {10, 10}); // all within one frame
    Fingers::Move(1, {30, 10});
    Fingers::Release(1, {40, 10});
    std::string phases;
    Vec2 way;
    for (int frame = 0; frame < 5; ++frame) {
        game.Frame();
        const Finger* finger = Fingers::Find(1);
        phases += finger ? "DMSU"[int(finger->phase)] : '-';
        if (finger) way += finger->delta;
    }
    EXPECT_EQ(phases.substr(phases.find('U')), "U---"); // down, then gone
    EXPECT_EQ(phases[0], 'D');
    EXPECT_EQ(way, Vec2(30, 0));
}

/// On a slow tablet most of a quick pull comes with the finger's leaving.
TEST(Fingers, TheLastStepOfAPullIsOneLikeTheOthers) {
    struct {
        float end;
        const char* story;
    } const cases[] = {{315, "U15 "}, {350, "M50 U0 "}, {900, "M600 U0 "}};
    for (const auto& [end, story] : cases) {
        Play game;
        game.Press({300, 300});
        if (end > 350) Fingers::Move(1, {600, 300});
        Fingers::Release(1, {end, 300});
        std::string seen;
        while (const Finger* finger = (game.Frame(), Fingers::Find(1)))
            seen += Text("DMSU"[int(finger->phase)], finger -> delta.x, " ");
        EXPECT_EQ(seen, story);
    }
}

TEST(Fingers, QuickStrokesOnASlowTabletAreSeenToTheirEndAndDoNotPileUp) {
    Play game;
    const Vec2 end{500, 300};
    int seen = 0;
    Connections owner;
    World::onFrameDone.Add(&owner, [&] { seen += FirstFinger::IsHeld() && FirstFinger::Position() == end; });
    const auto frame = [&] { game.Frame(0.1); };
    for (int stroke = 0; stroke < 20; ++stroke) {
        Fingers::Press(1, {300, 300});
        Fingers::Move(1, {400, 300});
        frame();
        Fingers::Release(1, end);
        frame();
    }
    for (int left = 0; left < 3; ++left) frame();
    EXPECT_TRUE(Fingers::All().empty());
    EXPECT_EQ(seen, 20);
}

TEST(Fingers, WhoWaitsThroughAHangTakesTheGameNoFurther) {
    Play game;
    game.Press({10, 300}, 1);
    Fingers::Release(1, {10, 300});
    Fingers::Press(2, {600, 300});
    game.Frame();
    ASSERT_TRUE(Fingers::IsAnyWaiting());
    const double before = Time::Now();
    game.Frame(1);
    EXPECT_NEAR(Time::Now() - before, 1. / 3, 0.01);
    EXPECT_TRUE(Fingers::Find(2));
}

TEST(Fingers, TheFirstOneCounts) {
    Play game;
    auto state = [] {
        return std::string(FirstFinger::IsPressed() ? "pressed " : "") +
               (FirstFinger::IsHeld() ? "held " : "") + (FirstFinger::IsReleased() ? "released " : "") +
               std::to_string(int(FirstFinger::Position().x));
    };
    game.Press({10, 0}, 1);
    EXPECT_EQ(state(), "pressed held 10");
    game.Press({99, 0}, Fingers::mouse);
    EXPECT_EQ(state(), "held 10");
    game.Move({20, 0}, 1);
    game.Release(1);
    EXPECT_EQ(state(), "released 20");
    Fingers::SetMousePosition({70, 0});
    game.Frame();
    EXPECT_EQ(state(), "20"); // the other one never takes its place
    game.Release(Fingers::mouse);
    game.Press({50, 0}, Fingers::mouse);
    EXPECT_EQ(state(), "pressed held 50");
    Fingers::TakeSeveral(false);
    game.Press({60, 0}, 2);
    EXPECT_FALSE(Fingers::Find(2));
}

// ---- a thumb that only lies there ----

TEST(Fingers, AStillThumbMakesRoomForWhoComes) {
    Play game;
    const auto held = [] {
        std::string ids;
        for (const Finger& finger : Fingers::Acting())
            ids += char('0' + finger.id) + std::string(finger.IsOver() ? "up " : " ");
        return ids;
    };
    game.Press({10, 300}, 1);
    game.Run(0.6);
    EXPECT_TRUE(FirstFinger::IsHeld()) << "alone it may hold something";

    Fingers::Press(2, {600, 300});
    game.Frame();
    EXPECT_EQ(held(), "1up ");
    EXPECT_TRUE(FirstFinger::IsReleased());
    EXPECT_FALSE(FirstFinger::IsTap());
    game.Frame();
    EXPECT_EQ(held(), "2 ");
    EXPECT_TRUE(FirstFinger::IsPressed());
    EXPECT_TRUE(Fingers::Find(1)) << "an arrow below it stays pressed";

    game.Move({15, 300}, 1);
    EXPECT_EQ(held(), "2 ") << "it only wobbles";
    game.Move({25, 300}, 1);
    EXPECT_EQ(held(), "1 2 ");
    EXPECT_EQ(FirstFinger::Position(), Vec2(600, 300));
}

TEST(Fingers, TheHandThatHoldsTheTabletMaySlip) {
    Play game;
    game.Press({10, 300}, 1);
    game.Run(0.6);
    game.Press({600, 300}, 2);
    game.Run(0.6);
    game.Move({40, 300}, 1);
    EXPECT_TRUE(Fingers::IsAlone(2));
    game.Move({70, 300}, 1);
    EXPECT_FALSE(Fingers::IsAlone(2)) << "it means it";
}

TEST(Fingers, WhoPausesWhileAThumbComesPlaysOn) {
    Play game;
    game.Press({500, 300}, 1);
    game.Move({600, 300}, 1);
    game.Run(0.6);
    game.Press({10, 300}, 2);
    game.Run(0.6);
    EXPECT_EQ(FirstFinger::Position(), Vec2(10, 300));
    game.Move({700, 300}, 1);
    EXPECT_TRUE(FirstFinger::IsReleased());
    EXPECT_FALSE(FirstFinger::IsTap());
    game.Frame();
    EXPECT_TRUE(FirstFinger::IsHeld());
    EXPECT_FALSE(FirstFinger::IsPressed()) << "it has not tapped";
    EXPECT_EQ(FirstFinger::Position(), Vec2(700, 300));

    game.Run(0.6);
    game.Tap({10, 300}, 3);
    game.Move({800, 300}, 1);
    EXPECT_EQ(FirstFinger::Position(), Vec2(800, 300));
}

/// Two children play in turns.
TEST(Fingers, WhoPlaysAlreadyIsTheFirstAsSoonAsTheOtherLeaves) {
    Play game;
    const float slip = Fingers::Slip();
    for (const float pulls : {2 * slip, 0.8f * slip}) { // the latter is a thumb that has taken hold
        const bool plays = pulls > slip;
        game.Press({500, 300}, 1);
        game.Move({600, 300}, 1);
        game.Press({10, 300}, 2);
        for (int frame = 1; frame <= 30; ++frame) game.Move({10 + pulls * float(frame) / 30, 300}, 2);
        EXPECT_EQ(FirstFinger::Position(), Vec2(600, 300));
        game.Release(1);
        EXPECT_TRUE(FirstFinger::IsReleased());
        game.Frame();
        EXPECT_EQ(FirstFinger::IsHeld(), plays);
        EXPECT_FALSE(FirstFinger::IsPressed());
        EXPECT_EQ(FirstFinger::Position().x, plays ? 10 + pulls : 600);
        game.Release(2);
    }
}

TEST(Fingers, WhoComesWhileAnotherPlaysAndOnlyLiesThereMakesRoom) {
    Play game;
    game.Press({500, 300}, 1);
    game.Move({600, 300}, 1);
    game.Press({10, 300}, 2);
    EXPECT_FALSE(Fingers::IsAlone(1)) << "the two may yet pinch";
    game.Move({30, 300}, 2); // it takes hold of the tablet
    game.Run(0.6);
    EXPECT_TRUE(Fingers::IsAlone(1));
    EXPECT_FALSE(Fingers::Find(2)->isResting) << "a button below it can still be clicked";
    game.Move({100, 300}, 2);
    EXPECT_FALSE(Fingers::IsAlone(1)) << "it plays, too";

    game.Release(2);
    game.Move({500, 300}, 1);
    game.Press({10, 300}, 2);
    game.Run(0.6);
    game.Release(1);
    EXPECT_TRUE(Fingers::IsAlone(1)) << "until it has left";
}

TEST(Fingers, OnlyTimeOnTheScreenMakesAFingerRest) {
    Play game;
    Fingers::Press(1, {10, 300});
    game.Frame(1); // the scene has just been loaded
    game.Press({600, 300}, 2);
    EXPECT_EQ(Fingers::Acting().size(), 2u);
}

/// A child holds it with a thumb on the picture, looks on, and puts it away; or her little brother slaps it.
TEST(Fingers, WhatHoldsOrSlapsTheTabletTapsNothing) {
    const struct {
        int finger;
        float seconds;
        std::vector<float> others; // that come with it, mm beside it
        bool isTap;
    } cases[] = {{1, 3, {}, true},
                 {1, 5, {}, false},
                 {Fingers::mouse, 5, {}, true},
                 {1, 0.1f, {20}, true},
                 {1, 0.1f, {20, 40}, false},
                 {1, 0.1f, {11, 22}, true},     // she taps with three fingers
                 {1, 0.1f, {11, 40, 51}, true}, // with two hands
                 {1, 0.1f, {80, 160}, true}};   // of several children
    for (const auto& [finger, seconds, others, isTap] : cases) {
        SCOPED_TRACE(Text("finger ", finger, " and ", others.size(), " for ", seconds, " s"));
        Play game(R"({ "UI": { "Canvas": {}, "children": {
            "Door": { "anchors": "Fill", "Image": {}, "Button": {} } } } })");
        int clicks = 0;
        Connections owner;
        game.Get<Button>("Door").onClick.Add(&owner, [&] { ++clicks; });
        Fingers::Press(finger, {100, 300});
        game.Frame(0.1); // on a slow tablet a hand may come in two frames
        for (int id = 2; const float beside : others)
            Fingers::Press(id++, {100 + beside * Screen::pixelsPerMillimetre, 300});
        game.Run(seconds);
        game.Release(finger);
        EXPECT_EQ(FirstFinger::IsTap(), isTap);
        EXPECT_EQ(clicks, isTap);
    }
}

TEST(Fingers, WhatTheSystemTakesAwayTapsNothing) {
    Play game;
    for (const bool isLost : {true, false}) {
        game.Press({200, 300}); // of the same number again
        if (isLost) Fingers::Lose(1);
        game.Release();
        EXPECT_TRUE(FirstFinger::IsReleased());
        EXPECT_EQ(FirstFinger::IsTap(), !isLost);
    }
    Fingers::Press(1, {200, 300}); // all within a frame
    Fingers::Lose(1);
    Fingers::Release(1, {200, 300});
    for (int frame = 0; frame < 3; ++frame) {
        game.Frame();
        EXPECT_FALSE(FirstFinger::IsTap());
    }
}

TEST(Fingers, NoneStaysWhenTheProgramLosesTheScreen) {
    Play game;
    game.Press({10, 300}, 1);
    game.Run(0.6);
    Fingers::Press(2, {600, 300}); // waits for a frame
    Fingers::Press(3, {700, 300});
    game.Frame();
    Fingers::Press(4, {650, 450}); // all three of a flat hand
    Fingers::ReleaseAll();
    game.Run(0.1);
    EXPECT_TRUE(Fingers::All().empty());
    game.Tap({600, 300}, 4);
    EXPECT_TRUE(FirstFinger::IsTap()) << "it is another one";
}

/// Else a tap of one child would act where the other one has tapped.
TEST(Fingers, WhoComesJustAsTheFirstLeavesComesAFrameLater) {
    for (const bool leavesFirst : {true, false}) {
        Play game;
        game.Press({100, 300}, 1);
        if (leavesFirst) Fingers::Release(1, {100, 300});
        Fingers::Press(2, {600, 300});
        if (!leavesFirst) Fingers::Release(1, {100, 300});
        game.Frame();
        EXPECT_TRUE(FirstFinger::IsTap());
        EXPECT_EQ(FirstFinger::Position(), Vec2(100, 300));
        EXPECT_FALSE(Fingers::Find(2));
        game.Frame();
        EXPECT_TRUE(FirstFinger::IsPressed());
        EXPECT_EQ(FirstFinger::Position(), Vec2(600, 300));
    }
}

TEST(Fingers, WhoHoldsStillWhatItHasCarriedFarIsNoThumb) {
    for (const float way : {20.f, 200.f}) {
        Play game;
        game.Press({500, 300}, 1);
        for (int frame = 0; frame < 60; ++frame) {
            game.Frame();
            FirstFinger::Carry(way);
        }
        game.Press({10, 300}, 2);
        EXPECT_EQ(FirstFinger::Position().x, way > 100 ? 500 : 10);
    }
}

TEST(Fingers, TwoThatComeTogetherBothCount) {
    Play game;
    game.Press({10, 300}, 1);
    game.Run(0.4);
    game.Press({600, 300}, 2);
    game.Run(2);
    EXPECT_EQ(Fingers::Acting().size(), 2u);
}

TEST(Fingers, TwoPinchBesideAThumbThatHasSlipped) {
    Play game;
    game.Press({10, 300}, 1);
    game.Move({25, 300}, 1);
    game.Run(0.6);
    game.Press({600, 300}, 2);
    game.Press({700, 300}, 3);
    for (int x = 700; x < 760; ++x) game.Move({float(x), 300}, 3);
    EXPECT_EQ(Fingers::Acting().size(), 2u) << "one of them may keep still";
}

TEST(Fingers, WhereOnlyOneIsTakenAThumbDoesNotLockOutTheOther) {
    Play game;
    Fingers::TakeSeveral(false);
    game.Press({10, 300}, 1);
    game.Run(0.6);
    game.Press({600, 300}, 2);
    EXPECT_TRUE(FirstFinger::IsPressed());
    EXPECT_EQ(FirstFinger::Position(), Vec2(600, 300));
}

} // namespace Engine
