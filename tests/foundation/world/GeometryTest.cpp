#include "Play.h"
#include "engine/device/Screen.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/spare/cameras/CameraExtensions.h"
#include "foundation/spare/world/RectExtensions.h"
#include "foundation/spare/world/VectorExtensions.h"
#include "foundation/world/Directions.h"
#include "foundation/world/Rigidbody2DExtensions.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Additions::Extensions;
using namespace Game::Scripts::Extensions;
using Game::Scripts::Utils::VectorUtils;

TEST(VectorUtils, WrapsAnglesAndMeasuresAlongALine) {
    for (const auto& [angle, wrapped] :
         {std::pair{540.f, 180.f}, {181, -179}, {270, -90}, {-270, -270}, {-400, -40}})
        EXPECT_EQ(VectorUtils::WrapAngle(angle), wrapped);
    for (const auto& [angle, unwrapped] : {std::pair{400.f, 400.f}, {0, 0}, {-30, 330}, {-360, 360}})
        EXPECT_EQ(VectorUtils::UnwrapAngle(angle), unwrapped);
    EXPECT_FLOAT_EQ(Game::Scripts::Utils::LookAt2D({1, 3}, {1, 1}), 90);
    EXPECT_EQ(VectorUtils::InverseLerp({1, 0}, {3, 0}, {2, 7}), 0.5f);
    EXPECT_EQ(VectorUtils::InverseLerp({1, 0}, {3, 0}, {5, 0}), 2);
    EXPECT_EQ(VectorUtils::InverseLerp({1, 0}, {1, 0}, {5, 0}), 0);
}

TEST(VectorExtensions, TheCentreIsThatOfTheBox) {
    Play game(R"({ "A": { "at": [2, 2], "children": { "B": { "at": [1, 1] }, "C": { "at": [8, 4] } } } })");
    const std::vector<Ref<Transform>> things{game["A"].transform, game["B"].transform, game["C"].transform};
    EXPECT_EQ(VectorExtensions::GetCenter(ListExtensions::Positions(things)), Vec3(6, 4));
    EXPECT_EQ(VectorExtensions::GetCenter(ListExtensions::LocalPositions(things)), Vec3(4.5f, 2.5f));
    EXPECT_EQ(VectorExtensions::GetCenter(std::vector<Vec3>()), Vec3());
}

TEST(RectExtensions, FindsOnlyTargetsOfItsLayerAndDepth) {
    Play game(
        R"({ "Ball": { "at": [1, 1], "BoxCollider": {}, "Body": {} }, "Post": { "at": [2, 2], "BoxCollider": {} },
                   "Deep": { "at": [1, 2, 3], "BoxCollider": {}, "Body": {} },
                   "Far": { "at": [9, 1], "BoxCollider": {}, "Body": {} },
                   "Other": { "at": [2, 1], "BoxCollider": {}, "Body": {} } })");
    for (const char* name : {"Ball", "Post", "Deep", "Far"}) game[name].SetLayer(Layers::Find("Rect"));
    const Rect area{0, 0, 3, 3};
    EXPECT_THAT(RectExtensions::CheckAreaForTarget<Body>(area, 9),
                testing::ElementsAre(game["Ball"].Get<Body>()));
    EXPECT_EQ(RectExtensions::CheckAreaForTarget<Transform>(area, 9).size(), 2u);
    EXPECT_EQ(RectExtensions::CheckAreaForTarget<Transform>(area, 1).size(), 1u);
}

TEST(Rigidbody2DExtensions, AnExplosionFadesWithDistance) {
    for (const auto& [radius, share] : {std::pair{8.f, 0.75f}, {2, 0}, {1, -1}, {0, 0}}) {
        Play game(R"({ "Ball": { "at": [3, 0], "Body": { "mass": 1 } } })");
        Body& ball = game.Get<Body>("Ball");
        Rigidbody2DExtensions::AddExplosionForce(ball, 100, {1, 0}, radius);
        game.Run(0.1);
        EXPECT_NEAR(ball.Velocity().x, 100 * share * Time::stepLength, 0.01) << radius;
    }
}

TEST(CameraExtensions, TellsWhatIsSeenAndPointedAt) {
    Play game(R"({ "Camera": { "at": [10, 0], "Camera": { "halfHeight": 4 } },
                   "Ball": { "at": [11, 1], "BoxCollider": {}, "Body": { "gravityScale": 0 } },
                   "Floor": { "at": [11, 1], "BoxCollider": { "trigger": true } } })");
    const Camera& camera = *Camera::Main();
    EXPECT_TRUE(CameraExtensions::IsVector2InCameraView(camera, {10, 4}));
    EXPECT_FALSE(CameraExtensions::IsVector2InCameraView(camera, {10, 4.1f}));
    EXPECT_FALSE(CameraExtensions::IsVector2InCameraView(camera, {-5, 0}));

    game.Press(Vec2(camera.WorldToScreen({11, 1})));
    const std::vector<RayHit> hits = CameraExtensions::GetRaycastHits2DMousePosition(camera);
    EXPECT_EQ(hits.size(), 2u);
    std::string bodies;
    for (const Ref<Body>& body : EnumerableExtensions::CastToComponent<Body>(hits))
        bodies += body->object->name;
    EXPECT_EQ(bodies, "Ball");
}

TEST(CameraExtensions, ACutPictureStaysInItsPlace) {
    const std::pair<Rect, Rect> cases[] = {{{-0.25f, 0, 0.75f, 1}, {0, 0, 0.5f, 1}},
                                           {{0.75f, 0.5f, 0.5f, 0.25f}, {0.75f, 0.5f, 0.25f, 0.25f}}};
    for (const float fieldOfView : {0.f, 40.f}) {
        Play game(R"({ "Camera": { "at": [1, 2, -10], "Camera": {} } })");
        Camera& camera = *Camera::Main();
        camera.fieldOfView = fieldOfView;
        const Vec3 point{3, -1, 0}, before = camera.WorldToScreen(point);
        for (const auto& [asked, viewport] : cases) {
            CameraExtensions::SetScissorRect(camera, asked);
            EXPECT_EQ(camera.viewport, viewport);
            EXPECT_LT(Distance(camera.WorldToScreen(point), before), 0.01f);
        }
        CameraExtensions::SetScissorRect(camera, {2, 0, 1, 1});
        EXPECT_EQ(camera.viewport, Rect());
    }
}
