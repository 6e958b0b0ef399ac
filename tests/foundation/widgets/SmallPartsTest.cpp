#include "Play.h"
#include "engine/device/Permission.h"
#include "foundation/spare/debug/FpsCounter.h"
#include "foundation/spare/widgets/pulses/RateMeButton.h"
#include "foundation/spare/world/PlayerMoving.h"

#include <gmock/gmock.h>

using namespace Engine;

TEST(FpsCounter, ColoursTheRate) {
    struct Case {
        double rate;
        float timeScale;
        const char* text;
        bool red, green;
    };
    for (const Case& one : {Case{30, 1, "30 FPS", false, true},
                            {20, 1, "20 FPS", true, true},
                            {10, 1, "10 FPS", true, false},
                            {60, 0, "0 FPS", true, false}}) {
        Play game(R"({ "Counter": { "FpsCounter": {} } })");
        Time::SetScale(one.timeScale);
        for (int i = 0; i < one.rate * 2.5; ++i) game.Frame(1 / one.rate);
        const Ref<Label> label = World::Find<Label>();
        EXPECT_EQ(label->text, one.text);
        EXPECT_EQ(label->color.r > 0.5f, one.red);
        EXPECT_EQ(label->color.g > 0.5f, one.green);
    }
}

TEST(FpsCounter, IsPushedAboutAndGoesWithItsOwner) {
    Play game(R"({ "Counter": { "FpsCounter": {} } })");
    game.Frame();
    const Ref<Label> label = World::Find<Label>();
    const Vec2 before = Spot(*label->object).screen;
    game.Drag({300, 300}, {400, 200});
    EXPECT_LT(Distance(Spot(*label->object).screen, before + Vec2(100, -100)), 0.1f);
    game["Counter"].SetActive(false);
    game.Frame();
    EXPECT_FALSE(label);
}

TEST(RateMeButton, PulsesOnHoweverOftenItIsTold) {
    Play game(R"({ "Star": { "RateMeButton": {} } })");
    auto& star = game.Get<Game::Scripts::RateMe::RateMeButton>("Star");
    for (int frame = 0; frame < 12; ++frame) star.StarScript_OnStarClicked(true, 0), game.Frame();
    EXPECT_NEAR(star.transform->Scale().x, 1.2f, 0.02f);
    game.Run(3.8);
    EXPECT_NEAR(star.transform->Scale().x, 1.2f, 0.02f);
}

TEST(Permissions, AskThePhoneOnceForTheMicrophone) {
    std::vector<std::string> asked;
    Permission::Use([&](const std::string& name, const Permission::Listener& answer) {
        asked.push_back(name);
        answer(Permission::Answer::Denied);
    });
    Play game(R"({ "Asker": { "Permissions": {} } })");
    game.Run(0.1);
    EXPECT_THAT(asked, testing::ElementsAre("android.permission.RECORD_AUDIO"));

    std::vector<Permission::Answer> answers;
    Permission::Request("camera", [&](auto answer) { answers.push_back(answer); });
    Permission::Use({});
    Permission::Request("camera", [&](auto answer) { answers.push_back(answer); });
    EXPECT_TRUE(answers.empty());
    game.Frame();
    EXPECT_THAT(answers, testing::ElementsAre(Permission::Answer::Denied, Permission::Answer::Granted));
}

TEST(PlayerMoving, FollowsTheFingerOverTheFloorWithinItsBounds) {
    for (const auto& [smoothing, part] : {std::pair{0, 1.f}, {1, 0.05f}}) {
        Play game(Text(
            R"({ "Camera": { "at": [0, 0, -10], "Camera": { "fieldOfView": 60 } }, "Boat": { "at": [1, -2, 3], "BoxMesh": {},
            "PlayerMoving": { "xBounds": [-3, 3], "zBounds": [0, 9], "rotation": 5, "material": ".", "touchAlfa": 0.5, "smoothing": )",
            smoothing, " } } }"));
        const Transform& boat = *game["Boat"].transform;
        const Camera& camera = *Camera::Main();
        game.Press(Vec2(camera.WorldToScreen({-4, 0, 3})));
        EXPECT_LT(Distance(boat.Position(), Vec3(1, -2, 3)), 1e-3f) << "no leap to the finger";
        game.Move(Vec2(camera.WorldToScreen({2, 2, 3})));
        EXPECT_LT(Distance(boat.Position(), Vec3(1 + 2 * part, -2, 3 + 2 * part)), 1e-3f);
        EXPECT_NEAR(boat.Angles().z, boat.Position().x * 5, 0.01f);
        EXPECT_NEAR(game.Get<PlayerMoving>("Boat").Direction().z, std::sqrt(0.5f), 0.01f);
        EXPECT_EQ(game.Get<MeshRenderer>("Boat").color.a, 0.5f);
        game.Release();
        EXPECT_LT(Distance(boat.Position(), Vec3(3, -2, 5)), 1e-3f);
        EXPECT_EQ(game.Get<MeshRenderer>("Boat").color.a, 1);
    }
}

TEST(Blocker, KeepsTapsFromTheButtonThatItLiesOn) {
    Play game(R"({ "Lamp": {}, "Canvas": { "Canvas": {}, "children": { "Shade": {
        "size": [600, 400], "Image": {}, "Button": { "onClick": { "call": "/Lamp.SetActive", "with": false } },
        "children": { "Window": { "size": [100, 100], "Image": {}, "Blocker": {} } } } } } })");
    const Object& lamp = game["Lamp"];
    game.Frame();
    game.Tap("Window");
    EXPECT_TRUE(lamp.IsActive());
    game.Tap(Spot("Window").screen + Vec2(150, 0));
    EXPECT_FALSE(lamp.IsActive());
}
