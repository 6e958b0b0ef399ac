#include "engine/device/Screen.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "framework/Witness.h"
#include "framework/screen/Alignment.h"
#include "framework/screen/GetScreen.h"
#include "framework/screen/SmartAspectRatio.h"
#include "framework/spare/screen/OrientationMonitor.h"

namespace KOZ {

using Engine::Screen;

struct ScreenTest : testing::Test {
    ~ScreenTest() override {
        Screen::Resize(1280, 720);
        Screen::allowed = {};
    }
};

TEST_F(ScreenTest, ThingsStandAtItsEdges) {
    Screen::Resize(1000, 500);
    Screen::safeArea = {100, 0, 900, 500}; // a notch on the left
    Engine::Play game(R"({ "Camera": { "at": [10, 0, -10], "Camera": { "halfHeight": 5 } } })");
    const struct {
        const char* component;
        Vec2 expected;
    } rows[] = {
        {R"("Alignment": { "hAlign": "right", "xOffset": -1 })", {19, 2}},
        {R"("Alignment": { "hAlign": "left", "vAlign": "top", "yOffset": -0.5 })", {0, 4.5}},
        {R"("Alignment": { "relative": true, "hAlign": "right", "xOffset": 0.5, "yOffset": -1 })", {15, -5}},
        {R"("Alignment": { "awakeApply": false, "hAlign": "center", "vAlign": "bottom" })", {10, -5}},
        {R"("SafeAreaAlignment": { "hAlign": "left", "vAlign": "center" })", {2, 0}},
        {R"("SafeAreaAlignment": { "relativeSafeArea": false, "hAlign": "left" })", {0, 2}},
    };
    for (const auto& row : rows) {
        Engine::Scene::FromText("More", Text(R"({ "Thing": { "at": [3, 2], )", row.component, " } }"),
                                Engine::Scene::Mode::Add);
        game.Frame();
        const Vec3 place = game["Thing"].transform->Position();
        EXPECT_NEAR(place.x, row.expected.x, 1e-3f) << row.component;
        EXPECT_NEAR(place.y, row.expected.y, 1e-3f) << row.component;
        Engine::DestroyNow(&game["Thing"]);
    }
}

TEST_F(ScreenTest, ContainersKeepClearOfNotches) {
    Engine::Play game(
        R"({ "Canvas": { "Canvas": {}, "children": { "Safe": { "anchors": "Fill", "SafeAreaContainer": { "ignoreY": true } } } } })");
    Screen::safeArea = {128, 20, 1152, 700};
    game.Frame();
    const Engine::Anchors anchors = game.Get<Engine::Rectangle>("Safe").GetAnchors();
    EXPECT_EQ(anchors.min, Vec2(0.1f, 0));
    EXPECT_EQ(anchors.max, Vec2(1, 1));
}

TEST_F(ScreenTest, WhatStandsBehindANotchMovesOutOfItByItself) {
    Engine::Play game(R"({ "Canvas": { "Canvas": {}, "children": {
        "Back": { "anchors": "TopLeft", "SafeAreaContainer": { "fills": false }, "at": [80, -80] },
        "Closet": { "anchors": [0.4, 0, 1, 1], "SafeAreaContainer": { "fills": false, "ignoreY": true } } } } })");
    const auto expect = [&](const Rect& safeArea, Vec2 back, const Engine::Anchors& closet) {
        Screen::safeArea = safeArea;
        game.Frame();
        EXPECT_EQ(game.Get<Engine::Rectangle>("Back").GetAnchors(), Engine::Anchors::At(back));
        EXPECT_EQ(game.Get<Engine::Rectangle>("Back").AnchoredPosition(), Vec2(80, -80));
        EXPECT_EQ(game.Get<Engine::Rectangle>("Closet").GetAnchors(), closet);
    };
    expect({128, 20, 1152, 700}, {0.1f, 1}, {{0.4f, 0}, {1, 1}});
    expect({0, 20, 1152, 700}, {0, 1}, {{0.4f, 0}, {0.9f, 1}}); // the tablet has been turned round
}

TEST_F(ScreenTest, CamerasFitTheScenesShape) {
    const struct {
        int width, height;
        float halfHeight;
    } rows[] = {
        {1280, 720, 9},                                                        // what the scene was made for
        {1280, 800, 10},                                                       // as wide as there
        {1200, 900, 9 * (16 / 9.f) / (4 / 3.f + 0.5f * (16 / 9.f - 4 / 3.f))}, // half way
        {900, 800, 9},                                                         // too narrow for any
    };
    for (const auto& row : rows) {
        Screen::Resize(row.width, row.height);
        // The eye sees 9 up and down at a distance of 9.
        Engine::Play game(R"({ "Camera": { "Camera": { "halfHeight": 9 }, "SmartAspectRatio": {} },
                               "Eye": { "Camera": { "fieldOfView": 90 }, "SmartAspectRatio": {} } })");
        EXPECT_NEAR(game.Get<Engine::Camera>("Eye").HalfHeightAt(9), row.halfHeight, 1e-3f);
        EXPECT_NEAR(game.Get<Engine::Camera>("Camera").halfHeight, row.halfHeight, 1e-3f)
            << row.width << "x" << row.height;
    }
}

TEST_F(ScreenTest, ViewAndEdgesFollowTheWindow) {
    Engine::Play game(
        R"({ "Bush": { "Alignment": { "awakeApply": false, "hAlign": "right", "vAlign": "top" } },
        "Camera": { "Camera": { "halfHeight": 9 },
                    "SmartAspectRatio": { "aspects": [{}, { "x": 0, "y": 1, "type": 2 }] } } })");
    const struct {
        int width, height;
        Vec2 corner;
        bool turns = false;
    } rows[] = {{1024, 768, {16, 12}},
                {1440, 720, {18, 9}},
                {900, 900, {16, 16}},
                {800, 900, {16, 18}},
                {720, 1280, {81 / 16.f, 9}, true},
                {1280, 720, {16, 9}}};
    for (const auto& row : rows) {
        Screen::allowed.portrait = row.turns;
        Engine::Display::Resize(row.width, row.height);
        game.Run(0.1);
        EXPECT_LT(Distance(Vec2(game["Bush"].transform->Position()), row.corner), 1e-3f) << row.width;
    }
}

TEST_F(ScreenTest, AZoomArrivesAtTheRightViewWhenTheWindowChangesMeanwhile) {
    Engine::Play game(R"({ "Camera": { "Camera": { "halfHeight": 9 },
        "SmartAspectRatio": { "aspects": [{}, { "x": 1, "y": 1, "type": 2 }] } } })");
    const Ref<Engine::Camera> camera = Engine::Camera::Main();
    SmartAspectRatio::Zoom(camera, 6, 1);
    game.Run(0.5);
    Engine::Display::Resize(1024, 768);
    game.Run(1);
    EXPECT_FLOAT_EQ(camera->halfHeight, 8) << "as wide as 6 units at 16:9";
    Engine::Display::Resize(1280, 720);
    EXPECT_FLOAT_EQ(camera->halfHeight, 6);
}

TEST_F(ScreenTest, TurnsAreNoticedWhereThePictureCanTurn) {
    Engine::Play game;
    auto witness = Object::New<Witness>("Witness");
    OrientationMonitor::Add({witness.Get(), &Witness::Hear});
    EXPECT_FALSE(OrientationMonitor::Instance());
    Screen::allowed.portrait = true;
    OrientationMonitor::Add({witness.Get(), &Witness::Hear});
    game.Frame();
    Screen::Resize(720, 1280);
    game.Run(0.1);
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(ScreenTest, APlaceCanBeTurnedIntoOffsets) {
    Screen::Resize(1000, 500);
    Engine::Play game(R"({ "Camera": { "at": [10, 0, -10], "Camera": { "halfHeight": 5 } },
                           "Thing": { "at": [0, 4], "Alignment": { "hAlign": "right", "xOffset": -5 } } })");
    EXPECT_EQ(GetScreen::MinWorld(*GetScreen::FindCamera()), Vec3(0, -5, -10));
    EXPECT_EQ(GetScreen::MaxWorld(*GetScreen::FindCamera()), Vec3(20, 5, -10));
    Alignment& thing = game.Get<Alignment>("Thing");
    EXPECT_EQ(thing.CalculateOffsetForPosition({18, 3, 0}), Vec2(-2, 0));
    thing.GetRelativePosition();
    EXPECT_EQ(thing.CalculatePosition(), Vec3(15, 4, 0));
    Screen::Resize(500, 500);
    EXPECT_EQ(thing.CalculatePosition(), Vec3(12.5f, 4, 0));
}

TEST_F(ScreenTest, TheSafeAreaWaitsForAScreen) {
    Engine::Play game;
    const auto rectangle = Object::New<Engine::Rectangle>("Safe");
    Screen::Resize(0, 0);
    Utility::SafeAreaContainer::ApplySafeArea(rectangle, false, true);
    Screen::Resize(1000, 500);
    Screen::safeArea = {100, 50, 900, 400};
    game.Frame();
    EXPECT_EQ(rectangle->GetAnchors(), (Engine::Anchors{{0.1f, 0}, {1, 1}}));
}

} // namespace KOZ
