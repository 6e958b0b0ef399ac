#include "Play.h"

#include "engine/draw/DrawnPlace.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"

namespace Engine {
namespace {

TEST(Bodies, FallAndFlyAsNewtonSays) {
    Play game(
        R"({ "Ball": { "Body": { "velocity": [3, 0] } }, "Balloon": { "Body": { "gravityScale": -2 } } })");
    game.Run(1);
    EXPECT_NEAR(game["Ball"].transform->Position().x, 3, 0.1);
    EXPECT_NEAR(game["Ball"].transform->Position().y, -9.81 / 2, 0.2);
    EXPECT_NEAR(game["Balloon"].transform->Position().y, 9.81, 0.4);
    EXPECT_NEAR(game.Get<Body>("Ball").Velocity().y, -9.81, 0.3);

    Body& ball = game.Get<Body>("Ball");
    ball.SetGravityScale(0);
    ball.SetMass(2);
    ball.Halt();
    ball.Push({8, 0});
    EXPECT_EQ(ball.Velocity(), (Vec2{4, 0}));
    ball.AddForce({0, 100}); // for one step: 100 / 2 * 0.02
    game.Run(0.5);
    EXPECT_EQ(ball.Velocity(), (Vec2{4, 1}));

    ball.SetEnabled(false);
    Vec2 place = ball.Position();
    game.Run(0.5);
    EXPECT_EQ(ball.Position(), place);
    ball.SetEnabled(true);
    game.Run(0.1);
    EXPECT_GT(ball.Position().x, place.x);

    game["Ball"].SetActive(false);
    game["Ball"].SetActive(true);
    EXPECT_EQ(ball.Velocity(), Vec2());
    ball.Push({2, 0}); // in the frame of its return
    game.Run(0.1);
    EXPECT_EQ(ball.Velocity(), (Vec2{1, 0}));
}

/// A body goes on from wherever code, a tween or an animated parent puts it.
TEST(Bodies, ObeyTheirTransforms) {
    Play game(
        R"({ "Room": { "scale": [-2, 2], "children": { "Ball": { "Body": { "gravityScale": 0 }, "CircleCollider": { "radius": 0.5 } } } },
                   "Wall": { "at": [30, 0], "BoxCollider": { "size": [1, 9] } } })");
    Body& ball = game.Get<Body>("Ball");
    game["Ball"].transform->SetPosition({10, 5});
    ball.SetVelocity({1, 0});
    game.Run(1);
    EXPECT_NEAR(ball.Position().x, 11, 0.05);
    EXPECT_NEAR(ball.Position().y, 5, 1e-3);
    game["Room"].transform->Move({0, -5});
    game.Run(1);
    EXPECT_NEAR(ball.Position().x, 12, 0.05);
    EXPECT_NEAR(ball.Position().y, 0, 1e-3);
    ball.SetVelocity({50, 0});
    game.Run(1);
    EXPECT_NEAR(ball.Position().x, 28.5, 0.05); // twice as large, so it stops one unit before the wall
}

TEST(Bodies, TurnOnPastAFullCircle) {
    Play game(
        R"({ "Wheel": { "turn": [0, 0, 30], "Body": { "gravityScale": 0, "spin": 720 }, "BoxCollider": { "offset": [1, 0] } },
                   "Mirror": { "at": [9, 0], "scale": [-1, 1], "children": { "Hand": { "Body": { "gravityScale": 0, "spin": 90 }, "BoxCollider": {} } } } })");
    game.Run(1);
    EXPECT_NEAR(game.Get<Body>("Wheel").Rotation(), 750, 15);
    Vec3 up = game["Hand"].transform->World().up;
    EXPECT_LT(up.x, -0.95); // to the left in the world, mirrored or not
    game.Get<Body>("Wheel").SetUpright(true);
    float turn = game.Get<Body>("Wheel").Rotation();
    game.Run(0.5);
    EXPECT_EQ(game.Get<Body>("Wheel").Rotation(), turn);
}

/// What code moves pushes free bodies with the speed of its move, and fast ones don't fly through it.
TEST(Bodies, AreHitByWhatCodeMoves) {
    Play game(R"({ "Racket": { "at": [-4, 0], "BoxCollider": { "size": [0.3, 2] } },
                   "Ball": { "Body": { "gravityScale": 0 }, "CircleCollider": { "radius": 0.2, "bounce": 0.5 } } })");
    for (int i = 0; i < 12; ++i) { // 35 units/s
        game["Racket"].transform->Move({0.7f, 0});
        game.Frame(0.02);
    }
    EXPECT_GT(game.Get<Body>("Ball").Velocity().x, 30);
    game.Run(0.2);

    Body& ball = game.Get<Body>("Ball");
    ball.SetPosition({20, 0});
    ball.SetVelocity({-99, 0});
    game.Run(0.5);
    EXPECT_GT(ball.Position().x, game["Racket"].transform->Position().x);
}

/// Pictures come more often than steps: a ball is drawn between its last two places, but code reads the
/// stepped one.
TEST(Bodies, AreDrawnSmoothly) {
    Play game(
        R"({ "Ball": { "Body": { "gravityScale": 0, "velocity": [10, 0] }, "children": { "Face": { "at": [0, 1] } } } })");
    game.Run(0.5);
    float drawn = DrawnPlace(*game["Face"].transform).at.x;
    for (int i = 0; i < 60; ++i) {
        game.Frame(1.0 / 120);
        float next = DrawnPlace(*game["Face"].transform).at.x;
        EXPECT_NEAR(next - drawn, 10 / 120.f, 1e-3);
        drawn = next;
    }
    game["Ball"].transform->SetPosition({100, 0}); // set by code: shows at once
    game.Frame(0.001);
    EXPECT_NEAR(DrawnPlace(*game["Face"].transform).at.x, 100, 0.21);
}

TEST(Bodies, NonsenseIsPutToRest) {
    float nan = std::nanf("");
    Play game(
        R"({ "Ball": { "at": [1, 2], "Body": { "gravityScale": 0 }, "CircleCollider": {} }, "Wall": { "BoxCollider": {} },
                   "Other": { "at": [5, 0], "Body": {}, "BoxCollider": {} } })");
    Body& ball = game.Get<Body>("Ball");
    const std::function<void()> faults[] = {
        [&] { ball.SetVelocity({nan, 0}); },
        [&] { ball.Push({1e30f, 0}); },
        [&] { ball.SetSpin(nan); },
        [&] { ball.SetMass(0), ball.AddForce({0, 1}); },
        [&] { ball.SetPosition({nan, 1}); },
        [&] { ball.SetPosition({1e20f, 1}); },
        [&] { game["Ball"].transform->SetScale(1e30f); },
        [&] { game.Get<CircleCollider>("Ball").SetRadius(nan); },
        [&] { game["Wall"].transform->SetPosition({nan, nan}); },
        [&] { game.Get<BoxCollider>("Wall").SetSize({0, 1e-9f}); },
    };
    game.Frame();
    for (const auto& fault : faults) {
        fault();
        game.Run(0.1);
        EXPECT_EQ(ball.Position(), (Vec2{1, 2}));
        EXPECT_EQ(ball.Velocity(), Vec2());
    }
    EXPECT_LT(game["Other"].transform->Position().y, -3); // the rest of the world goes on
    EXPECT_EQ(Log::Counted().errors, 2);                  // once for each thing
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

} // namespace
} // namespace Engine
