#include "Play.h"
#include "engine/physics/HingeJoint.h"
#include "foundation/ropes/HookFollow.h"
#include "foundation/ropes/RopeLines.h"
#include "foundation/spare/ropes/Tail.h"
#include "foundation/spare/ropes/ThrownRope.h"

using namespace Engine;
using Location::SportClub::FollowWireDown;

namespace {

/// A thrower at 0,0 whose hook goes to 0,5. `hook`: fields of its RopeScript.
std::string Thrower(std::string_view hook) {
    return Text(R"({ "Camera": { "Camera": {} }, "HookDestiny": { "at": [0, 5] },
        "Spares": { "active": false, "children": {
            "Node": { "HingeJoint": {}, "CircleCollider": { "trigger": true } },
            "Hook": { "Body": { "kinematic": true }, "HingeJoint": {}, "RopeLine": {},
                      "RopeScript": { "nodeTemplate": "../Node", )",
                hook, R"( } } } },
        "Thrower": { "CircleCollider": {}, "ThrowHook": {
            "srcHook": "/Spares/Hook", "isFollowEnabled": true, "useLimitMaxRange": true, "speed": 10 } } })");
}

/// Nine segments that hang down from 0,0, half a unit each.
std::string Wire() {
    std::string segments = R"json("Segment_(0)": { "Body": { "kinematic": true } })json";
    for (int i = 1; i < 9; ++i)
        segments += Text(", \"Segment_(", i, ")\": { \"at\": [0, ", -0.5 * i,
                         "], \"CircleCollider\": { \"trigger\": true },",
                         "\"HingeJoint\": { \"connectedBody\": \"../Segment_(", i - 1, ")\" } }");
    return Text(R"({ "Wire": { "Rope2dLine": { "oderInLayer": 4, "targetColor": "#FF0000" }, "children": { )",
                segments, "} } }");
}

Spot At(float x, float y) { return Vec2(Camera::Main()->WorldToScreen({x, y})); }

} // namespace

TEST(ThrownRope, CarriesItsThrower) {
    const struct {
        const char* hook;
        size_t nodes;
        float lowest; // it falls while the hook flies
    } rows[] = {{R"("setImmediate": true)", 2, -0.3f}, {R"("speed": 0.5, "distance": 1)", 5, -2}};
    for (const auto& row : rows) {
        SCOPED_TRACE(row.hook);
        Play game(Thrower(row.hook));
        RopeScript& rope = *game.Get<ThrowHook>("Thrower").Rope();
        game.Run(3);
        EXPECT_TRUE(rope.IsDone());
        EXPECT_EQ(rope.transform->Position(), Vec3(0, 5));
        EXPECT_GT(game["Thrower"].transform->Position().y, row.lowest);
        const Line& line = *rope.Get<Line>();
        ASSERT_EQ(line.points.size(), row.nodes);
        EXPECT_LT(Distance(rope.transform->ToWorld(line.points.back()), rope.lastNode->transform->Position()),
                  1e-3);

        rope.Get<RopeLine>()->LerpColor_A(0);
        rope.Get<RopeLine>()->LerpColor_A(0.5f);
        game.Run(4);
        EXPECT_EQ(line.colors[0].a, 0.5f);
    }
}

TEST(ThrownRope, TheThrowerFollowsAFingerWithinReach) {
    Play game(Thrower(R"("setImmediate": true)"));
    Body& thrower = game.Get<Body>("Thrower");
    game.Frame();
    game.Press(At(4, 2));
    game.Run(1);
    EXPECT_LT(Distance(thrower.Position(), Vec2(2.5f, 2)), 0.05);
    game.Move(At(9, 2));
    game.Run(1);
    EXPECT_LT(Distance(thrower.Position(), Vec2(2.5f, 2)), 0.05);
    game.Release();
    EXPECT_TRUE(game.RunUntil([&] { return thrower.Position().x < 0; }, 3)) << "it swings back";

    DestroyNow(game.Get<ThrowHook>("Thrower").Rope()->object);
    game.Tap(At(-3, 4));
    EXPECT_LT(Distance(game.Get<ThrowHook>("Thrower").Rope()->destiny, Vec2(-3, 4)), 0.01);
}

TEST(Rope2dLine, BreaksInTheMiddle) {
    Play game(Wire());
    auto& wire = game.Get<Rope2dLine>("Wire");
    wire.SetAddLineOrder(3);
    game.Run(3);
    EXPECT_EQ(game.Get<Line>("Wire").Order(), 7);
    EXPECT_LT(game.Get<Line>("Wire").colors[0].g, 0.01);
    EXPECT_NEAR(game.Get<Line>("Wire").points.at(8).y, -4, 0.1);

    wire.SetBreakRope();
    game.Run(1);
    const Line &upper = game.Get<Line>("Wire"), &lower = game.Get<Line>("NewRope");
    ASSERT_EQ(upper.points.size(), 4u);
    ASSERT_EQ(lower.points.size(), 4u);
    EXPECT_EQ(game.Get<Rope2dLine>("NewRope").Nodes()[0]->name, "Segment_(5)");
    EXPECT_NEAR(upper.points.back().y, -1.5, 0.1);
    EXPECT_LT(lower.points.front().y, -6) << "it falls";
    EXPECT_EQ(lower.Order(), 7);
    EXPECT_LT(lower.colors[0].g, 0.01);

    wire.SetManualNodes({});
    EXPECT_THROW(wire.SetBreakRope(), std::out_of_range);
}

TEST(Rope2dLine, GoesOnToWhatItsHookFollows) {
    Play game(R"json({ "Lamp": { "at": [3, 3] }, "Hook": { "HookFollow": { "target": "/Lamp" } },
        "Wire": { "Rope2dLine": { "isIncludeTopHook": true }, "children": {
            "Segment_(0)": { "HingeJoint": { "connectedBody": "/Hook" } },
            "Knot": {}, "Segment_off": { "active": false },
            "Segment_(1)": { "at": [1, 0], "HingeJoint": { "connectedBody": "/Hook" } } } } })json");
    EXPECT_EQ(game.Get<Line>("Wire").points, (std::vector<Vec2>{{0, 0}, {1, 0}, {3, 3}}));
    EXPECT_THROW(game.Get<Rope2dLine>("Wire").SetManualNodes({}), std::out_of_range);
}

TEST(HookFollow, ComesToTheLastActiveTargetAndSticks) {
    Play game(R"({ "A": { "at": [-5, 0] }, "B": { "at": [5, 0] }, "C": { "active": false },
        "Hook": { "Body": { "kinematic": true }, "HookFollow": { "targets": ["/A", "/B", "/C"], "followImmediate": true } } })");
    const Transform& hook = *game["Hook"].transform;
    game.Run(0.2);
    EXPECT_GT(hook.Position().x, 1);
    EXPECT_LT(hook.Position().x, 4);
    game.Run(1);
    game["B"].transform->SetPosition({9, 9});
    game.Frame();
    EXPECT_EQ(hook.Position(), Vec3(9, 9));
}

TEST(FollowWireDown, PullsTheWiresEndWithinBounds) {
    Play game(R"({ "Camera": { "Camera": {} }, "End": { "HookFollow": {} },
        "Handle": { "FollowWireDown": { "isEnabled": true, "bottomWirePart": "/End", "maxX": 2, "minY": -1, "maxY": 3 } } })");
    FollowWireDown& handle = *FollowWireDown::instance;
    const Body& end = game.Get<Body>("End");
    game.Press(At(1, 1));
    EXPECT_EQ(handle.GetDelta(), 0);
    game.Move(At(1, 1.5f));
    EXPECT_NEAR(handle.GetDelta(), 0.5, 0.01);
    game.Move(At(8, -5));
    EXPECT_EQ(handle.GetDelta(), 1);
    game.Run(2);
    EXPECT_LT(Distance(end.Position(), Vec2(2, -1)), 0.02);
    handle.SetEnableDisable(false);
    game.Run(1);
    EXPECT_LT(end.Position().y, -4);
}

TEST(Tail, EachFollowsWhereItsLeaderStood) {
    Play game(R"({ "A": { "at": [10, 0], "Tail": { "tailDistance": 2, "tailObjects": [".", "/B", "/C"] } },
        "B": {}, "C": { "at": [0, -5] } })");
    game.Get<Tail>("A").UpdateTail();
    EXPECT_EQ(game["B"].transform->Position(), Vec3(8, 0));
    EXPECT_EQ(game["C"].transform->Position(), Vec3(0, -2));
}
