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
