#include "Play.h"

#include "engine/physics/Body.h"

namespace Engine {
namespace {

TEST(SpringJoint, SwingsAtItsFrequencyAfterItsBodyWasSwitchedOffAndOn) {
    Play game(
        R"({ "Bob": { "at": [2, 3], "Body": { "gravityScale": 0, "mass": 5 }, "SpringJoint": { "frequency": 0.5 } } })");
    Body& bob = game.Get<Body>("Bob");
    game.Run(0.2);
    bob.SetEnabled(false);
    bob.SetPosition({2, 4});
    game.Run(0.5);
    EXPECT_EQ(bob.Position(), Vec2(2, 4));
    EXPECT_EQ(bob.Velocity(), Vec2());

    bob.SetEnabled(true);
    game.Run(1);
    EXPECT_NEAR(bob.Position().y, 2, 0.02);
    game.Run(1);
    EXPECT_NEAR(bob.Position().y, 4, 0.02);
}

TEST(SpringJoint, ComesToRestAtItsDistanceFromTheAnchorHoweverStiff) {
    Play game(R"({ "Hook": { "at": [1, 0] },
        "Bob": { "at": [6, 0], "Body": { "gravityScale": 0 },
                 "SpringJoint": { "anchor": "/Hook", "distance": 4, "frequency": 500, "damping": 0.3 } } })");
    game.Run(2);
    EXPECT_NEAR(game.Get<Body>("Bob").Position().x, 5, 0.01);
}

} // namespace
} // namespace Engine
