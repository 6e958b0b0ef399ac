/*
 * Hangs a bar on a kinematic nail and checks that the hinge holds its pin, keeps its limits and
 * lets go. The measure is the gap between the bar's anchor and the nail, both in world space.
 */
#include "Play.h"

#include "engine/physics/HingeJoint.h"

using namespace Engine;

namespace {

/// A bar that stands out to the right, pinned at its left end to a nail at 0,0.
std::string Pendulum(std::string_view more = "") {
    // The extra text lands inside the HingeJoint after the anchor, so it must begin with a comma.
    // The anchor -1, 0 at scale 2 lies at 2 - 2 = 0, right on the nail.
    return Text(R"({ "Nail": { "Body": { "kinematic": true } },
        "Bar": { "at": [2, 0], "scale": 2, "Body": {}, "BoxCollider": { "size": [2, 0.2] },
                 "HingeJoint": { "connectedBody": "/Nail", "anchor": [-1, 0])",
                more, "} } }");
}

float GapAtPin(const Play& game) {
    return Distance(game["Bar"].transform->ToWorld({-1, 0}), game["Nail"].transform->Position());
}

} // namespace

TEST(HingeJoint, SwingsAboutItsPinAndFollowsWhatHoldsIt) {
    Play game(Pendulum());
    // The bar starts at x = 2, so -1 is reached by swinging through below the nail.
    EXPECT_TRUE(game.RunUntil([&] { return game["Bar"].transform->Position().x < -1; }, 3));
    EXPECT_LT(GapAtPin(game), 0.02);
    game.Get<Body>("Nail").SetVelocity({3, 0});
    game.Run(2);
    EXPECT_NEAR(game["Nail"].transform->Position().x, 6, 0.1);
    EXPECT_LT(GapAtPin(game), 0.02);
}

TEST(HingeJoint, KeepsItsPinAndLimitsWhenABodyIsSwitchedOffAndOn) {
    Play game(Pendulum(R"(, "limits": [-30, 0])"));
    game.Run(2);
    EXPECT_NEAR(game.Get<Body>("Bar").Rotation(), -30, 2.5);
    for (const char* name : {"Nail", "Bar"}) {
        Body& body = game.Get<Body>(name);
        body.SetEnabled(false);
        game.Run(0.2);
        body.SetEnabled(true);
        game.Run(2);
        EXPECT_LT(GapAtPin(game), 0.02) << name;
        // The limits must still count from the first pose. Counted from the pose at switching on,
        // the bar could sink to -60.
        EXPECT_NEAR(game.Get<Body>("Bar").Rotation(), -30, 2.5) << name;
    }
}

TEST(HingeJoint, LetsGo) {
    const std::function<void(Play&)> ways[] = {
        [](Play& game) { DestroyNow(&game["Nail"]); },
        [](Play& game) { DestroyNow(&game.Get<HingeJoint>("Bar")); },
        [](Play& game) { game.Get<HingeJoint>("Bar").Connect(nullptr); }};
    for (const auto& letGo : ways) {
        Play game(Pendulum());
        game.Run(0.1);
        letGo(game);
        game.Run(2);
        // Two seconds of free fall make about 19.6 units, while a pinned bar can't get below -2.
        EXPECT_LT(game["Bar"].transform->Position().y, -15);
    }
}
