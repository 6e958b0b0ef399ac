#include "Play.h"
#include "engine/draw/Particles.h"
#include "physics3d/Hinge3D.h"

using namespace Engine;

TEST(TableEffect, SparksFlyWhereABallLands) {
    Play game(
        R"({ "Table": { "BoxCollider3D": { "size": [20, 1, 20] }, "TableEffect": { "particle": "/Sparks" } },
        "Sparks": { "Particles": { "playsAtOnce": false } },
        "Cup": { "at": [-3, 1.5, 0], "SphereCollider3D": { "radius": 0.5 }, "Body3D": {} },
        "Ball": { "at": [3, 9, 2], "tag": "Ball", "SphereCollider3D": { "radius": 0.5 }, "Body3D": {} } })");
    const Particles& sparks = game.Get<Particles>("Sparks");
    game.Run(0.8);
    EXPECT_FALSE(sparks.IsPlaying());
    ASSERT_TRUE(game.RunUntil([&] { return sparks.IsPlaying(); }, 2));
    EXPECT_LT(Distance(sparks.transform->Position(), Vec3(3, 0.5f, 2)), 0.2);
}

TEST(SegmentControl, BendsItsHinge) {
    Play game(
        R"({ "Segment": { "BoxCollider3D": {}, "Body3D": { "gravityScale": 0 }, "SegmentControl": {} } })");
    game.Run(4);
    EXPECT_NEAR(game.Get<Hinge3D>("Segment").Angle(), 70, 1);
}
