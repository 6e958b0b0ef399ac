#include "OwnContent.h"
#include "Play.h"
#include "foundation/spare/cameras/CustomProjection.h"
#include "foundation/spare/effects/CRTPostProcess.h"
#include "foundation/spare/effects/PlayAnimatorState.h"
#include "foundation/spare/effects/SkyDrifters.h"
#include "foundation/spare/effects/TrailRendererLocal.h"

using namespace Engine;

namespace {

std::string Sky(std::string_view controller) {
    return Text(R"({ "Spares": { "active": false, "children": {
        "Puff": { "scale": 7, "SpriteRenderer": { "color": "#FF0000" }, "Body": { "kinematic": true } } } },
        "Sky": { )",
                controller, "} }");
}

Color ColorOf(const Object& thing) { return thing.Get<SpriteRenderer>()->color; }

} // namespace

TEST(CloudsControler, CloudsDriftLeftAndComeBackRestyled) {
    Play game(
        Sky(R"("CloudsControler": { "ParentObj": ".", "CloudTemplates": ["/Spares/Puff"], "CloudsCount": 20,
        "LeftBound": -10, "RightBound": 10, "CloudsScale": [4, 5] })"));
    game.Frame();
    auto& sky = game.Get<CloudsControler>("Sky");
    ASSERT_EQ(sky.object->Children().size(), 20u);
    const Object& cloud = *sky.object->Children()[0];
    const float x = cloud.transform->Position().x;
    sky.SetCloudsParams({1, 1, 1, 1}, {2, 3}, 0);
    game.Run(1);
    EXPECT_EQ(cloud.transform->Scale().x, 1) << "the same colour changes nothing";
    EXPECT_NEAR(x - cloud.transform->Position().x, 0.55, 0.46);

    sky.SetCloudsParams({0, 0, 1, 1}, {2, 3}, 1);
    EXPECT_EQ(ColorOf(cloud).g, 1);
    game.Run(1.1);
    for (const Object* one : sky.object->Children()) {
        EXPECT_EQ(ColorOf(*one).g, 0);
        one->transform->SetX(-10.1f);
    }
    game.Frame();
    for (const Object* one : sky.object->Children()) {
        EXPECT_NEAR(one->transform->Position().x, 20, 5);
        EXPECT_NEAR(one->transform->Position().y, 4.75, 2.25);
        EXPECT_NEAR(one->transform->Scale().x, 2.5, 0.5);
        EXPECT_NEAR(ColorOf(*one).a, 0.8, 0.1);
    }
}

TEST(BallonsController, BalloonsRiseAndKeepTheirColours) {
    Play game(Sky(
        R"("BallonsController": { "ParentObj": ".", "BallonTemplates": ["/Spares/Puff"], "BallonsCount": 1,
        "UpBound": 8, "DownBound": -30 })"));
    game.Frame();
    auto& sky = game.Get<BallonsController>("Sky");
    const Object& balloon = *sky.object->Children().at(0);
    sky.SetBallonsParams({0, 0, 1, 1}, {2, 2}, 0);
    EXPECT_TRUE(game.RunUntil([&] { return balloon.transform->Position().y < -20; }, 300));
    EXPECT_GE(balloon.transform->Position().y, -30);
    EXPECT_EQ(balloon.transform->Scale().x, 2);
    EXPECT_EQ(ColorOf(balloon), Color(1, 0, 0, 1));
    sky.ColorBallons(0, 0);
    EXPECT_EQ(ColorOf(balloon).b, 1);
}

TEST(TrailRendererLocal, LiesWhereItsParentHasBeenOnTheStage) {
    for (float mirror : {1.f, -1.f}) {
        Play game(R"({ "Stage": { "children": { "Bee": { "turn": 40, "children": {
            "Trail": { "TrailRendererLocal": { "limitTrailLength": true, "maxPositions": 3 } } } } } } })");
        game["Bee"].transform->SetScale({2 * mirror, 2, 2});
        for (float x : {0.f, 1.f, 2.f, 3.f, 4.f, 4.05f}) {
            game["Bee"].transform->SetLocalX(x);
            game.Frame();
        }
        game["Stage"].transform->SetY(10);
        const Line& line = game.Get<Line>("Trail");
        EXPECT_EQ(line.points, (std::vector<Vec2>{{2, 0}, {3, 0}, {4, 0}}));
        EXPECT_LT(Distance(line.transform->ToWorld(line.points[0]), Vec3(2, 10)), 1e-3) << mirror;
    }
}

TEST(CRTPostProcess, StripesThePictureAndDimsItsCorners) {
    Play game(
        R"({ "Camera": { "Camera": { "clearColor": "#CCCCCC" }, "CRTPostProcess": { "noiseAmount": 0 } } })");
    const auto shot = [&] {
        game.Run(0.1);
        return Camera::Main()->TakePicture(320, 180);
    };
    const Ref<Texture> first = shot(), second = shot();
    EXPECT_NEAR(first->Get(160, 90).r, 0.8, 0.1);
    EXPECT_LT(first->Get(2, 2).r, 0.3);
    EXPECT_NE(first->Pixels(), second->Pixels()) << "the stripes run";
}

TEST(CustomProjection, ShowsDepthAsHeight) {
    Play game(R"({ "Camera": { "at": [3, 1, -10], "Camera": {}, "CustomProjection": {} } })");
    const Camera& camera = *Camera::Main();
    const Vec2 plain = camera.WorldToScreen({5, 4, 0});
    game.Frame();
    EXPECT_LT(Distance(Vec2(camera.WorldToScreen({5, 2, -2})), plain), 0.01);
    auto& projection = game.Get<CustomProjection>("Camera");
    EXPECT_LT(Distance(projection.ScreenToWorldPoint(plain), Vec2(5, 4)), 0.001);
    projection.SetEnabled(false);
    game.Frame();
    EXPECT_TRUE(camera.IsPlain());
}

TEST(PulseAnimationComponent, PulsesWhileItIsShown) {
    Play game(R"({ "Star": { "scale": 2, "PulseAnimationComponent": {} } })");
    for (int round = 0; round < 2; ++round) {
        game["Star"].SetActive(true);
        game.Run(2.8 + 0.2);
        EXPECT_NEAR(game["Star"].transform->Scale().x, 2.4, 0.05);
        game["Star"].SetActive(false);
        EXPECT_EQ(game["Star"].transform->Scale().x, 2);
    }
}

TEST(PlayAnimatorState, GlidesForAShareOfTheClipThatItLeaves) {
    OwnContent content{{"animations/door.json", R"({ "Shut": { "length": 4, ".": { "at": [[0, [0, 0]]] } },
                                                     "Open": { "length": 9, ".": { "at": [[0, [8, 0]]] } } })"}};
    Play game(R"({ "Door": { "Animator": [{}, { "clips": "door", "starts": "Shut" }],
                             "PlayAnimatorState": { "StateName": "Open", "NormalizedTransitionDuration": 0.5, "Layer": 1 } },
                   "Key": { "DestroyRelay": { "DestroyedEvent": "/Door.PlayAnimatorState.Play" } } })");
    DestroyNow(&game["Key"]);
    game.Run(1);
    EXPECT_NEAR(game["Door"].transform->Position().x, 4, 0.1);
}
