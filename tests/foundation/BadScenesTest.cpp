#include "Play.h"

using namespace Engine;

TEST(BadScenes, CostOneLineInTheLogAndNotOneInEachFrame) {
    const std::string spares =
        R"({ "Camera": { "tag": "MainCamera", "Camera": {} }, "HookDestiny": { "at": [0, 5] },
        "Spares": { "active": false, "children": {
            "Flat": { "SpriteRenderer": {} },
            "Hook": { "Body": { "kinematic": true }, "HingeJoint": {}, "RopeScript": { "distance": 0 } } } }, )";
    for (const char* faulty : {
             R"("ThrowHook": { "srcHook": "/Spares/Hook" })",
             R"("CloudsControler": { "CloudsCount": 3 })",
             R"("BallonsController": { "BallonsCount": 3, "BallonTemplates": ["/Spares/Flat"] })",
             R"("CubicBezierSpline": { "controlPoints": [[0, 0], [1, 1]] }, "SplineMesh": { "path": "." })",
         }) {
        SCOPED_TRACE(faulty);
        Play game(Text(spares, R"("Faulty": { )", faulty, "} }"));
        game.Run(0.5);
        EXPECT_EQ(Log::Counted().errors, 1);
    }
}
