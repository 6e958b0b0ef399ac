#include "Play.h"
#include "engine/device/Preferences.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "foundation/cameras/CameraFitSprite.h"
#include "foundation/cameras/CameraMover.h"
#include "foundation/curves/CubicBezierSpline.h"
#include "foundation/pictures/PrintScreenSaverController.h"
#include "foundation/spare/cameras/CameraController.h"
#include "foundation/world/ContactRelays.h"
#include "foundation/world/Directions.h"
#include "foundation/world/Following.h"
#include "foundation/world/PointerSystem.h"
#include "foundation/world/Rigidbody2DExtensions.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts;
using testing::ElementsAre;
using testing::IsEmpty;

// ---- curves ----

TEST(CubicBezierSpline, RunsThroughTheEndsOfItsSections) {
    Play game(R"({ "Way": { "at": [10, 0], "CubicBezierSpline":
        { "controlPoints": [[0, 0], [0, 1], [2, 1], [2, 0], [2, -1], [4, -1], [4, 0]] } }, "Empty": { "CubicBezierSpline": {} } })");
    const CubicBezierSpline& way = game.Get<CubicBezierSpline>("Way");
    EXPECT_EQ(way.GetPointInCurve(0), Vec3(0, 0));
    EXPECT_EQ(way.GetPointInCurve(0.25f), Vec3(1, 0.75f));
    EXPECT_EQ(way.GetPointInCurve(0.5f), Vec3(2, 0));
    EXPECT_EQ(way.GetPointInCurveWorldCoordinates(1), Vec3(14, 0));
    EXPECT_EQ(way.GetPointInCurve(1.3f), Vec3(4, 0));
    EXPECT_THROW(way.GetPointInCurve(-0.1f), std::out_of_range);
    EXPECT_THROW(game.Get<CubicBezierSpline>("Empty").GetPointInCurve(0), std::out_of_range);

    // How many points there are rests on how numbers are rounded; games count on it.
    for (auto [number, points] :
         {std::pair{2, 2u}, {12, 12u}, {20, 21u}, {50, 51u}, {100, 100u}, {200, 200u}})
        EXPECT_EQ(way.GetWorldPoints(number).size(), points) << number;
    EXPECT_EQ(way.GetWorldPoints(100).back(), Vec3(14, 0));
}

// ---- throws ----

TEST(Rigidbody2DExtensions, ThrowsLandWhereTheyAreAimed) {
    Play game(R"({ "Ball": { "Body": { "mass": 3 } } })");
    Body& ball = game.Get<Body>("Ball");
    for (const float gravityScale : {1.f, 0.5f}) {
        ball.Halt();
        ball.SetPosition({0, 0});
        ball.SetGravityScale(gravityScale);
        Extensions::Rigidbody2DExtensions::JumpTo(ball, {-6, 0}, 60);
        EXPECT_LT(ball.Velocity().x, 0);
        float highest = 0;
        while (ball.Position().y > -0.01f || ball.Velocity().y > 0) {
            game.Frame();
            highest = std::max(highest, ball.Position().y);
        }
        EXPECT_NEAR(ball.Position().x, -6, 0.4);
        EXPECT_NEAR(highest, 6 * std::tan(Radians(60)) / 4, 0.2);
    }

    // From high above a near goal there is no such throw.
    ball.Halt();
    Extensions::Rigidbody2DExtensions::JumpTo(ball, ball.Position() + Vec2(1, -20), 45);
    EXPECT_EQ(ball.Velocity(), Vec2());
}

TEST(Directions, ThingsTurnTheirAxisToTheTarget) {
    Play game(R"({ "Arrow": { "at": [1, 1] } })");
    Transform& arrow = *game["Arrow"].transform;
    Utils2D::LookAt2D(arrow, {5, 1});
    EXPECT_NEAR(arrow.LocalAngles().z, -90, 1e-3);
    Utils2D::LookAt2D(arrow, {1, 5}, {1, 0});
    EXPECT_NEAR(arrow.Right().y, 1, 1e-5);
    EXPECT_NEAR(Game::Scripts::Utils::VectorUtils::GetAngleToTarget2D({2, 2}, {1, 2}), 180, 1e-3);
}

// ---- cameras ----

TEST(CameraFitSprite, FitsPicturesToTheScreen) {
    Play game(
        R"({ "Wide": { "scale": [20, 10], "picture": "ui/white" }, "Square": { "scale": 10, "picture": "ui/white" } })");
    using Fit = Common::CameraFitSpriteExtension;
    using Common::FitType;
    const float unit = game.Get<SpriteRenderer>("Square").Bounds().height / 10;
    struct Case {
        const char* picture;
        FitType type;
        float size;
    };
    for (const Case& one : {Case{"Wide", FitType::Vertical, 5},
                            {"Wide", FitType::Horizontal, 5.625f},
                            {"Wide", FitType::Full, 5},
                            {"Square", FitType::Full, 2.8125f}})
        EXPECT_NEAR(Fit::CalculateOrthographicSize(game.Get<SpriteRenderer>(one.picture), one.type),
                    one.size * unit, 1e-3)
            << one.picture << int(one.type);
}

TEST(CameraMover, TheLastCallDecidesWhereItStays) {
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": { "halfHeight": 5 },
            "CameraMover": { "cam": ".", "dataSettings": [{ "type": "Lips", "position": "/Face", "size": 1 }] } },
        "Face": { "at": [3, 4, -10] } })");
    CameraMover& mover = game.Get<CameraMover>("Camera");
    const Camera& camera = game.Get<Camera>("Camera");
    mover.GoToPosition(ItemType::Shoes);
    mover.GoToPosition(ItemType::Lips);
    game.Run(2);
    EXPECT_EQ(camera.transform->Position(), Vec3(3, 4, -10));
    EXPECT_EQ(camera.halfHeight, 1);
    mover.ResetToStart();
    game.Run(2);
    mover.GoToPosition(ItemType::Lips);
    game.Run(0.3);
    mover.ResetToStart(); // a short way back while the long one there still runs
    game.Run(2);
    EXPECT_EQ(camera.transform->Position(), Vec3(0, 0, -10));
    EXPECT_EQ(camera.halfHeight, 5);
}

TEST(Following, ShadowsShrinkWithHeightAndStayOnTheGround) {
    Play game(R"({
        "Ball": { "at": [2, 3] },
        "Shade": { "Game.Scripts.Common.Shadow": { "Target": "/Ball", "TrackingTargetMaxY": 4, "TrackingTargetMinY": 0, "MinSize": [0.2, 0.2], "MaxSize": [1, 1] } },
        "Ground": { "ShadowMovable": { "Target": "/Ball", "Offset": [0.5, 0], "GroundPositionY": -2 } },
        "Eye": { "at": [0, 7, -10], "Game.Scripts.Common.CameraFollow": { "Target": "/Ball", "Offset": [1, 0], "isFollowY": false } } })");
    for (auto [height, size] : {std::pair{3.f, 0.4f}, {9.f, 0.2f}, {-1.f, 1.f}}) {
        game["Ball"].transform->SetY(height);
        game.Frame();
        EXPECT_NEAR(game["Shade"].transform->Scale().x, size, 1e-5) << height;
    }
    EXPECT_EQ(game["Ground"].transform->Position(), Vec3(2.5f, -2));
    EXPECT_EQ(game["Eye"].transform->Position(), Vec3(1, 7, -10));
}

// ---- the pointer ----

static void ListenTo(Play& game, std::string key, Connections& links, std::vector<std::string>& heard) {
    auto& forwarder = game.Get<PointerSystem::PointerEventForwarder>(key);
    forwarder.OnPointerDownEvent.Add(&links, [&heard, key] { heard.push_back(key + " down"); });
    forwarder.OnPointerUpEvent.Add(&links, [&heard, key] { heard.push_back(key + " up"); });
    forwarder.OnPointerEnterEvent.Add(&links, [&heard, key] { heard.push_back(key + " enter"); });
    forwarder.OnPointerExitEvent.Add(&links, [&heard, key] { heard.push_back(key + " exit"); });
}

TEST(PointerSystem, AFingerSlidesFromKeyToKey) {
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": {} }, "Pointer": { "PointerSystem": {} },
        "C": { "at": [-2, 0], "BoxCollider": { "size": [1.9, 4] }, "PointerEventForwarder": {} },
        "D": { "at": [0, 0], "BoxCollider": { "size": [1.9, 4] }, "PointerEventForwarder": {} },
        "Canvas": { "Canvas": {}, "children": { "Lid": { "size": [100, 100], "at": [300, 0], "Image": {} } } },
        "Under": { "BoxCollider": { "size": [2, 2] }, "PointerEventForwarder": {} } })");
    game["Under"].transform->SetPosition(Vec2(Camera::Main()->ScreenToWorld(Spot("Lid").screen)));
    std::vector<std::string> heard;
    Connections links;
    for (const char* key : {"C", "D", "Under"}) ListenTo(game, key, links, heard);
    game.Press("C");
    game.Move("D");
    game.Frame();
    game.Release();
    EXPECT_THAT(heard, ElementsAre("C down", "C enter", "D enter", "C exit", "D up"));
    heard.clear();
    game.Tap("Lid");
    EXPECT_THAT(heard, ElementsAre("D exit"));
    game.Press("C");
    DestroyNow(&game["C"]); // under the finger
    game.Move("D");
    EXPECT_EQ(heard.back(), "D enter");
}

TEST(PointerSystem, ABlackKeyCoversTheWhiteOneBelow) {
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": {} }, "Pointer": { "PointerSystem": { "OnlyFrontMost": true } },
        "Black": { "at": [1, 1], "picture": "key", "order": 2, "BoxCollider": { "size": [1, 2] }, "PointerEventForwarder": {} },
        "White": { "picture": "key", "order": 1, "BoxCollider": { "size": [3, 6] }, "PointerEventForwarder": {} } })");
    std::vector<std::string> heard;
    Connections links;
    for (const char* key : {"Black", "White"}) ListenTo(game, key, links, heard);
    game.Press("Black");
    game.Move("White");
    game.Release();
    EXPECT_THAT(heard, ElementsAre("Black down", "Black enter", "White enter", "Black exit", "White up"));
}

TEST(PointerSystem, AFingerThatWobblesAtAnEdgeStaysOnItsKeyUntilItSlides) {
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": {} }, "Pointer": { "PointerSystem": { "OnlyWhileDown": true } },
        "Key": { "at": [-1, 0], "BoxCollider": { "size": [2, 4] }, "PointerEventForwarder": {} },
        "Next": { "at": [1, 0], "BoxCollider": { "size": [2, 4] }, "PointerEventForwarder": {} } })");
    std::vector<std::string> heard;
    Connections links;
    for (const char* key : {"Key", "Next"}) ListenTo(game, key, links, heard);
    const Vec2 rim = (Spot("Key").screen + Spot("Next").screen) / 2, aside{0.9f * Fingers::Wobble(), 0};

    game.Press(rim - Vec2(1, 0));
    for (const Vec2 place : {rim + aside, rim - aside, rim + aside}) game.Move(place);
    EXPECT_THAT(heard, ElementsAre("Key down"));
    game.Move(rim + aside * 2);
    EXPECT_THAT(heard, ElementsAre("Key down", "Next enter", "Key exit"));

    game.Release();
    game.Press("Key");
    game.Move(rim + Vec2(1, 0)); // slides onto the next one, and wobbles there
    heard.clear();
    for (const Vec2 place : {rim - aside, rim + aside, rim - aside}) game.Move(place);
    EXPECT_THAT(heard, IsEmpty());
    game.Move(rim - aside * 2);
    EXPECT_THAT(heard, ElementsAre("Key enter", "Next exit"));
}

TEST(PointerSystem, FingersOnOneKeyPlayItTogetherAndEachStrikesADrum) {
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": {} }, "Pointer": { "PointerSystem": { "OnlyWhileDown": true } },
        "Key": { "at": [-2, 0], "BoxCollider": { "size": [1.9, 4] }, "PointerEventForwarder": {} },
        "Next": { "at": [0, 0], "BoxCollider": { "size": [1.9, 4] }, "PointerEventForwarder": {} },
        "Drum": { "at": [3, 0], "BoxCollider": { "size": [1.9, 4] }, "PointerEventForwarder": { "EachFinger": true } },
        "Canvas": { "Canvas": {}, "children": { "Lid": { "size": [100, 100], "at": [-500, 0], "Image": {} } } } })");
    std::vector<std::string> heard;
    Connections links;
    for (const char* key : {"Key", "Next", "Drum"}) ListenTo(game, key, links, heard);
    const auto told = [&] { return std::exchange(heard, {}); };

    game.Press("Lid", 3); // closes nothing but what is below it
    game.Press("Key", 1);
    game.Press("Key", 2);
    EXPECT_THAT(told(), ElementsAre("Key down"));
    game.Move("Next", 1);
    EXPECT_THAT(told(), ElementsAre("Next enter"));
    game.Release(2);
    EXPECT_THAT(told(), ElementsAre("Key up", "Key exit"));

    game.Press("Drum", 2);
    game.Move("Drum", 1);
    EXPECT_THAT(told(), ElementsAre("Drum down", "Drum enter", "Next exit"));
    game.Release(1);
    game.Tap("Drum", 1);
    EXPECT_THAT(told(), ElementsAre("Drum up", "Drum exit", "Drum down", "Drum up", "Drum exit"));
}

TEST(PointerSystem, AThumbThatOnlyLiesThereHasPressedOnceAndSilencesNothing) {
    Play game(R"({
        "Camera": { "at": [0, 0, -10], "Camera": {} }, "Pointer": { "PointerSystem": { "OnlyWhileDown": true } },
        "Key": { "at": [-2, 0], "BoxCollider": { "size": [2, 4] }, "PointerEventForwarder": {} },
        "Next": { "at": [0, 0], "BoxCollider": { "size": [2, 4] }, "PointerEventForwarder": {} } })");
    std::vector<std::string> heard;
    Connections links;
    for (const char* key : {"Key", "Next"}) ListenTo(game, key, links, heard);
    const auto told = [&] { return std::exchange(heard, {}); };
    const Vec2 rim = (Spot("Key").screen + Spot("Next").screen) / 2;

    game.Press(rim - Vec2(2, 0), 2);
    game.Run(1);
    EXPECT_THAT(told(), ElementsAre("Key down"));
    game.Press("Next");
    game.Move(rim + Vec2(2, 0), 2); // it trembles
    game.Release();
    EXPECT_THAT(told(), ElementsAre("Next down", "Next up", "Next exit"));
    game.Tap("Key");
    EXPECT_THAT(told(), ElementsAre("Key down", "Key up", "Key exit"));
    game.Release(2);
    EXPECT_THAT(told(), ElementsAre("Key up", "Key exit"));
}

TEST(ContactRelays, TellTriggersFromBumps) {
    Play game(R"({
        "Ball": { "at": [0, 4], "Body": {}, "CircleCollider": { "radius": 0.4 } },
        "Hoop": { "at": [0, 2], "BoxCollider": { "size": [3, 0.2], "trigger": true }, "TriggerEnterRelay": {}, "CollisionEnterRelay": {} },
        "Floor": { "BoxCollider": { "size": [9, 1] }, "TriggerEnterRelay": {}, "CollisionEnterRelay": {} } })");
    std::vector<std::string> heard;
    Connections links;
    for (std::string name : {"Hoop", "Floor"}) {
        game.Get<Common::TriggerEnterRelay>(name).OnEnter.Add(
            &links, [&heard, name](Collider& other) { heard.push_back(other.object->name + " in " + name); });
        game.Get<Common::CollisionEnterRelay>(name).OnEnter.Add(
            &links,
            [&heard, name](const Contact& contact) { heard.push_back(contact.object.name + " on " + name); });
    }
    game.Run(2);
    EXPECT_THAT(heard, ElementsAre("Ball in Hoop", "Ball on Floor"));
}

// ---- pictures that stay ----

TEST(PrintScreenSaverController, KeepsTheLastPicture) {
    Preferences::Open();
    Play game(R"({ "Camera": { "at": [0, 0, -10], "Camera": { "clearColor": "#FF0000" },
        "PrintScreenSaverController": { "size": [30.7, 20.2], "name": "Photo", "GCamera": "." } } })");
    auto& saver = game.Get<PrintScreenSaverController>("Camera");
    EXPECT_FALSE(saver.GetSavedSprite());
    saver.ScreenshotProcess();
    game.Get<Camera>("Camera").clearColor = {0, 1, 0, 1};
    saver.ScreenshotProcess();
    const Ref<Sprite> saved = saver.GetSavedSprite();
    ASSERT_TRUE(saved);
    EXPECT_EQ(saved->PixelSize(), Vec2(30, 20));
    EXPECT_EQ(saved->CopyTexture()->Get(15, 10), Color(0, 1, 0, 1));
    Preferences::SetString("Photo", "spoilt");
    EXPECT_FALSE(saver.GetSavedSprite());
}

TEST(CameraController, CallsWhenItHasArrived) {
    Play game(R"({ "Camera": { "Camera": {}, "CameraController": {} } })");
    auto& controller = game.Get<Additions::CameraUtils::CameraController>("Camera");
    std::vector<Vec2> told; // its x and its size
    controller.MoveTo({6, 0}, 4).OnMoveComplete(
        {&controller,
         [&] { told.push_back({controller.transform->Position().x, controller.Cam()->halfHeight}); }});
    game.Run(2);
    EXPECT_THAT(told, ElementsAre(Vec2(6, 4)));
}
