#include "Play.h"

#include "engine/tween/ScaleShake.h"

using namespace Engine;

TEST(ScaleShake, StartsOverWithoutAddingUpAndEndsAtRest) {
    Play game(R"({ "Gate": { "scale": 2 } })");
    Transform& gate = *game["Gate"].transform;
    ScaleShake shake({0.05f, 0.05f, 0}, 0.25f, 20);
    for (int round = 0; round < 2; ++round) {
        for (int knock = 0; knock < 5; ++knock) {
            shake.Play(&gate);
            game.Frame();
            EXPECT_NEAR(gate.Scale().x, 2.04f, 0.011f);
        }
        game.Run(0.05);
        EXPECT_LT(gate.Scale().x, 1.98f);
        game.Run(0.2);
        EXPECT_FALSE(shake.IsPlaying());
        EXPECT_EQ(gate.Scale(), Vec3(2, 2, 2));
    }
}
