#include "Play.h"

#include "engine/draw/DrawnPlace.h"
#include "engine/tween/Tween.h"
#include "physics3d/Hinge3D.h"
#include "physics3d/Physics3D.h"

using namespace Engine;

namespace {

class Listener : public Component, public IContact3D {
public:
    void OnContactEnter3D(const Contact3D& contact) override {
        heard += Text("+", contact.object.name, contact.isTrigger ? "? " : " ");
        point = contact.points[0];
        if (answer) answer(contact);
    }
    void OnContactExit3D(const Contact3D& contact) override { heard += Text("-", contact.object.name, " "); }

    std::string heard;
    Contact3D::Point point;
    std::function<void(const Contact3D&)> answer;
};

class Alley : public Play {
public:
    Alley()
        : Play(
              R"({ "Lane": { "at": [0, -0.25, 5.5], "BoxCollider3D": { "size": [4.4, 0.5, 19], "friction": 0.1 } },
            "Ball": { "at": [0, 0.55, 0], "SphereMesh": { "radius": 0.55 }, "SphereCollider3D": {}, "Body3D": { "mass": 5 } } })") {
        for (int row = 0; row < 4; ++row)
            for (int i = 0; i <= row; ++i)
                pins.push_back(CopyAt(*Resources::Load<Object>("Showroom/Pin"),
                                      {(float(i) - float(row) / 2) * 0.95f, 0, 10.6f + float(row) * 0.82f}));
    }
    void Roll(float x) {
        (*this)["Ball"].transform->SetX(x);
        Get<Body3D>("Ball").AddForce({0, 0, 900 * 5});
        Run(4);
    }
    int Standing() const {
        return int(std::ranges::count_if(pins, [](const Ref<Object>& pin) {
            return Physics3D::CastRay(pin->transform->Position(), -pin->transform->Up(), 0.02f).has_value();
        }));
    }
    std::vector<Ref<Object>> pins;
};

constexpr const char* floorAndBall =
    R"({ "Floor": { "at": [0, -0.5], "BoxCollider3D": { "size": [20, 1, 20] } },
    "Ball": { "at": [1, 3, 2], "SphereCollider3D": {}, "Body3D": { "mass": 2, "spinDrag": 0 } } })";

} // namespace

TEST(Alley, PinsStandStillUntilAStrike) {
    Alley game;
    game.Run(60);
    EXPECT_EQ(game.Standing(), 10);
    EXPECT_LT(Distance(game.pins[0]->transform->Position(), Vec3(0, 0, 10.6f)), 0.005f);
    game.Roll(0.2f);
    EXPECT_EQ(game.Standing(), 0);
    EXPECT_LT(game["Ball"].transform->Position().y, -5);
}

TEST(Alley, ABallAlongTheEdgeLeavesMostAndFallenPinsCanBeSetUp) {
    Alley game;
    game.Roll(2.1f);
    EXPECT_GE(game.Standing(), 5);
    EXPECT_LT(game.Standing(), 10);
    for (float z = 0; const Ref<Object>& pin : game.pins) {
        pin->Get<Collider3D>()->SetEnabled(false);
        pin->Get<Body3D>()->kinematic = true;
        pin->Get<Body3D>()->Halt();
        game.Run(0.1);
        pin->transform->SetPosition({0, 0, z++});
        pin->transform->SetTurn({});
        pin->Get<Collider3D>()->SetEnabled(true);
        pin->Get<Body3D>()->kinematic = false;
    }
    EXPECT_EQ(game.Standing(), 10);
    game.Run(2);
    EXPECT_EQ(game.Standing(), 10);
}

TEST(Alley, TheSameSeedGivesTheSameGame) {
    auto play = [](int seed) {
        Alley game;
        Random::Seed(seed);
        game.Roll(Random::Float(-0.5f, 0.5f));
        std::vector<Vec3> places;
        for (const Ref<Object>& pin : game.pins) places.push_back(pin->transform->Position());
        return places;
    };
    const std::vector<Vec3> first = play(1);
    EXPECT_NE(play(2), first);
    EXPECT_EQ(play(1), first);
}

TEST(Racket, HitsAHoveringBallOnceHoweverFastAndTheVelocityItGivesStands) {
    using Swing = void (*)(Body3D&);
    const std::pair<const char*, Swing> swings[] = {
        {"tweened", [](Body3D& racket) { Tween::MoveZ(racket.transform, 0, 0.1f); }},
        {"far in one frame", [](Body3D& racket) { racket.transform->SetZ(-12); }},
        {"by its velocity", [](Body3D& racket) { racket.velocity = {0, 0, -300}; }},
        {"free, under a finger",
         [](Body3D& racket) { racket.kinematic = false, racket.velocity = {0, 0, -520}; }}};
    for (const auto& [name, swing] : swings) {
        SCOPED_TRACE(name);
        Play game(
            R"({ "Ball": { "at": [0, 5], "SphereCollider3D": { "radius": 0.3 }, "Body3D": { "gravityScale": 0 } },
            "Racket": { "at": [0, 5, 3.5], "BoxCollider3D": { "size": [3, 3, 0.2] },
                        "Body3D": { "kinematic": true, "upright": true, "gravityScale": 0, "mass": 10 } } })");
        Body3D& ball = game.Get<Body3D>("Ball");
        Listener& racket = *game["Racket"].Add<Listener>();
        racket.answer = [&](const Contact3D&) { ball.velocity = {0, 1, -20}; };
        game.Run(0.5);
        ASSERT_EQ(ball.transform->Position(), Vec3(0, 5));
        swing(game.Get<Body3D>("Racket"));
        game.Run(0.4);
        EXPECT_EQ(racket.heard, "+Ball -Ball ");
        EXPECT_LT(Distance(ball.velocity, Vec3(0, 1, -20)), 1e-3f);
        EXPECT_NEAR(racket.point.at.z, 0.3f, 0.25f);
        EXPECT_GT(racket.point.normal.z, 0.99f);
    }
}

TEST(Body3D, AFastBallMissesNeitherAThinTriggerNorAThinWall) {
    Play game(
        R"({ "Ball": { "SphereCollider3D": { "radius": 0.2 }, "Body3D": { "gravityScale": 0, "velocity": [0, 0, 200] } },
        "Line": { "at": [0, 0, 9], "BoxCollider3D": { "size": [9, 9, 0.05], "trigger": true } },
        "Net": { "at": [0, 0, 22], "turn": 30, "BoxCollider3D": { "size": [9, 9, 0.05] } } })");
    Listener& ball = *game["Ball"].Add<Listener>();
    game.Run(0.5);
    EXPECT_TRUE(ball.heard.starts_with("+Line? -Line +Net ")) << ball.heard;
    EXPECT_NEAR(ball.transform->Position().z, 21.8f, 0.2f);
}

TEST(Body3D, BouncesTellsWhereAndComesToRest) {
    Play game(floorAndBall);
    game.Get<Collider3D>("Floor").bounce = 0.8f;
    Listener& ball = *game["Ball"].Add<Listener>();
    ASSERT_TRUE(game.RunUntil([&] { return !ball.heard.empty(); }));
    EXPECT_LT(Distance(ball.point.at, Vec3(1, 0, 2)), 0.1f);
    EXPECT_GT(ball.point.normal.y, 0.99f);
    game.RunUntil([&] { return game.Get<Body3D>("Ball").velocity.y < 0; });
    EXPECT_NEAR(ball.transform->Position().y, 0.5f + 2.5f * 0.8f * 0.8f, 0.25f);
    EXPECT_EQ(ball.heard, "+Floor -Floor ");
    game.Run(12);
    EXPECT_LT(Distance(ball.transform->Position(), Vec3(1, 0.5f, 2)), 0.05f);
}

TEST(Body3D, ForceAndTorqueActForOneStepAndItIsDrawnBetweenSteps) {
    Play game(floorAndBall);
    Body3D& ball = game.Get<Body3D>("Ball");
    ball.gravityScale = 0;
    ball.AddForce({0, 0, 600});
    ball.Twist({0.2f, 0, 0}); // its inertia is 2/5 * 2 * 0.5²
    game.Run(0.2);
    EXPECT_NEAR(ball.velocity.z, 6, 1e-3f);
    EXPECT_NEAR(ball.spin.x, Degrees(1), 0.1f);
    for (int frame = 0; frame < 6; ++frame) {
        const float before = DrawnPlace(*ball.transform).at.z;
        game.Frame();
        EXPECT_NEAR(DrawnPlace(*ball.transform).at.z - before, 0.1f, 1e-3f);
    }
}

TEST(Body3D, EitherSideMayGoInItsContact) {
    for (const char* name : {"Ball", "Floor"}) {
        Play game(floorAndBall);
        game["Ball"].Add<Listener>()->answer = [&](const Contact3D&) { DestroyNow(&game[name]); };
        game.Run(2);
        EXPECT_FALSE(World::FindObject(name));
        EXPECT_EQ(Physics3D::CastRay({1, 9, 2}, {0, -1, 0}, 9.5f).has_value(), name[0] == 'B');
    }
}

TEST(Body3D, CollidersBelowItAreOneThingAndFollowItsScale) {
    Play game(R"({ "Floor": { "at": [0, -0.5], "BoxCollider3D": { "size": [20, 1, 20] } },
        "Bar": { "at": [0, 2], "Body3D": {}, "children": {
            "Left": { "at": [-1, 0], "BoxCollider3D": {} }, "Right": { "at": [1, 0], "SphereCollider3D": {} } } } })");
    Listener& right = *game["Right"].Add<Listener>();
    game.Run(2);
    EXPECT_NEAR(game["Bar"].transform->Position().y, 0.5f, 0.03f);
    EXPECT_TRUE(right.heard.starts_with("+Floor"));
    game["Bar"].transform->SetScale(2);
    game["Bar"].transform->SetY(2);
    game.Run(2);
    const std::optional<RayHit3D> hit = Physics3D::CastRay({2, 9, 0}, {0, -3, 0}, 20);
    ASSERT_TRUE(hit);
    EXPECT_EQ(hit->collider->object->name, "Right");
    EXPECT_NEAR(hit->distance, 7, 0.05f);
}

TEST(Hinge3D, TheSpringBringsItToItsTargetWithinItsLimits) {
    const std::pair<const char*, float> cases[] = {
        {R"("Body3D": { "gravityScale": 0 }, "Hinge3D": { )", 70},
        {R"("Body3D": { "gravityScale": 0, "mass": 0.01 }, "Hinge3D": { )", 70},
        {R"("Body3D": { "gravityScale": 0 }, "Hinge3D": { "heldBy": "/Post", "limits": [-10, 40], )", 40},
        {R"("Body3D": {}, "Hinge3D": { )", 48.8f}}; // where its weight balances the spring
    for (const auto& [text, angle] : cases) {
        SCOPED_TRACE(text);
        Play game(Text(
            R"({ "Post": { "at": [2, 4], "turn": 20, "Body3D": { "kinematic": true } },
            "Flap": { "at": [2, 3], "BoxCollider3D": { "size": [1, 1, 0.1] }, )",
            text, R"("anchor": [0, 0.5], "useSpring": true, "spring": 10, "damper": 3, "target": 70 } } })"));
        game.Run(4);
        const Transform& flap = *game["Flap"].transform;
        EXPECT_NEAR(game.Get<Hinge3D>("Flap").Angle(), angle, 1.5f);
        EXPECT_NEAR(flap.Angles().x, angle, 1.5f);
        EXPECT_LT(Distance(flap.ToWorld({0, 0.5f}), Vec3(2, 3.5f)), 0.02f);
    }
}
