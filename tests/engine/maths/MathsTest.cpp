#include "Play.h"

namespace Engine {

TEST(Quaternion, AnglesSurviveTheWayThereAndBack) {
    for (Vec3 angles :
         {Vec3(0, 0, 30), Vec3(0, 180, 0), Vec3(10, 200, 350), Vec3(300, 5, 80), Vec3(90, 40, 0)}) {
        Quaternion turn = Quaternion::FromAngles(angles), again = Quaternion::FromAngles(turn.Angles());
        for (Vec3 point : {Vec3(1, 0, 0), Vec3(0, 1, 0), Vec3(0, 0, 1)})
            EXPECT_LT(Distance(turn * point, again * point), 2e-3f)
                << angles.x << " " << angles.y << " " << angles.z;
    }
    EXPECT_LT(Distance(Quaternion::FromAngles({0, 0, 90}) * Vec3(1, 0, 0), {0, 1, 0}), 1e-6f);
}

TEST(Quaternion, MixesTheShortWayRound) {
    const Quaternion mixed =
        Mix(Quaternion::FromAngles({0, 0, 350}), Quaternion::FromAngles({0, 0, 30}), 0.5f);
    EXPECT_NEAR(mixed.Angles().z, 10, 1e-3);
}

TEST(Maths, PartsAnglesAndNearness) {
    EXPECT_EQ(InverseLerp(10, 0, 2.5f), 0.75f);
    EXPECT_EQ(InverseLerp(0, 1, 7), 1);
    EXPECT_EQ(InverseLerp(3, 3, 5), 0);
    EXPECT_NEAR(SignedAngle({2, 0}, Rotated({1, 0}, -120)), -120, 1e-3);
    EXPECT_NEAR(SignedAngle({-1, 0}, {1, 0}), 180, 1e-3);
    EXPECT_EQ(SignedAngle({}, {-1, -1}), 0);
    EXPECT_TRUE(NearlyEqual(MoveTowards(Vec2(1, 1), Vec2(7, 9), 5), Vec2(4, 5)));
    EXPECT_FALSE(NearlyEqual(Vec3(1, 2, 3), Vec3(1, 2, 3.001f)));
    EXPECT_TRUE(NearlyEqual(Color(0.3f, 0, 0), Color(0.300001f, 0, 0)));
    EXPECT_FALSE(NearlyEqual(Color(), Color().WithAlpha(0.999f)));
}

TEST(Maths, SmoothDampKeepsItsSpeedAndNeverOvershoots) {
    float at = 0, velocity = 0;
    for (int step = 0; step < 300; ++step) {
        const float next = SmoothDamp(at, 10, velocity, 0.2f, 4, 0.02f);
        ASSERT_LE(next - at, 4 * 0.02f + 1e-5f);
        at = next;
    }
    EXPECT_NEAR(at, 10, 1e-3);
    velocity = 100;
    EXPECT_EQ(SmoothDamp(9.9f, 10, velocity, 0.2f, 4, 0.02f), 10);
    EXPECT_EQ(velocity, 0);
}

TEST(Quaternion, LooksWhereItIsTold) {
    for (Vec3 there : {Vec3(0, 0, 1), Vec3(1, 0, 0), Vec3(-2, 1, 0.5f), Vec3(0, 1, 0), Vec3(0, 0, -3)})
        EXPECT_LT(Distance(Quaternion::Looking(there) * Vec3(0, 0, 1), there.Normalized()), 1e-5f);
}

TEST(Curve, PassesItsKeysAndKeepsTheirEnds) {
    EXPECT_FLOAT_EQ(Curve().At(0.25f), 3 * 0.0625f - 2 * 0.015625f);
    Curve line = Curve::Linear(1, 10, 3, 20);
    EXPECT_FLOAT_EQ(line.At(2), 15);
    EXPECT_EQ(line.At(0), 10);
    EXPECT_EQ(line.At(9), 20);
    EXPECT_EQ(Curve(std::vector<Curve::Key>{}).At(1), 0);
}

} // namespace Engine
