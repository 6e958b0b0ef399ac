#include "framework/debug/TestHelper.h"

#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "framework/audio/AudioController.h"
#include "framework/panels/PointerClickBase.h"
#include "framework/platform/AdsInterop.h"

#include <gmock/gmock.h>

namespace KOZ {

using testing::HasSubstr;

struct TestHelperTest : testing::Test {
    Engine::Play game{R"({ "Canvas": { "Canvas": {}, "children": {
        "Door": { "anchors": "Fill", "Image": {}, "KOZ.PointerClickHandler": {} } } } })"};

    TestHelperTest() {
        TestHelper::CheckAgent("Developer/TestHelper");
        game.Frame();
    }
    std::string TextOf(std::string_view path) {
        return game["TestHelper"].Find(path)->Get<Engine::Label>()->text;
    }
};

TEST_F(TestHelperTest, TellsHowTheGameRuns) {
    const std::pair<double, const char*> rows[] = {{1.0 / 60, "00:01 FPS: 60"},
                                                   {1.0 / 30, "<color=orange> FPS: 30</color>"},
                                                   {1.0 / 10, "<color=red> FPS: 10</color>"}};
    for (const auto& [frame, shown] : rows) {
        for (double passed = 0; passed < 1.1; passed += frame) game.Frame(frame);
        EXPECT_THAT(TextOf("Information"), HasSubstr(shown));
    }
    game.Frame(0); // a frame without length is not endlessly fast
    AdsInterop::SetFullscreenAdVisible(true);
    AdsInterop::SetFullscreenAdVisible(false);
    Engine::Scene::FromText("Next", "{}");
    game.Run(62);
    EXPECT_THAT(TextOf("Information"), HasSubstr("Scene: <b>Next</b> : 6"));
    EXPECT_THAT(TextOf("Information"), HasSubstr("Inter count 1\nTime: 01:0"));
    game.Tap("Main");
    EXPECT_EQ(TextOf("Main/Label"), "60");
    EXPECT_FALSE(game["TestHelper"].Find("Information")->IsShown());
}

TEST_F(TestHelperTest, ChangesTheSpeedOfTime) {
    game.Get<Engine::Slider>("Time").Set(5);
    EXPECT_FLOAT_EQ(Time::Scale(), 2.5f);
    game.Frame();
    EXPECT_EQ(TextOf("Main/Opened/Scale"), "<b>Scale x2.5</b>");
    Time::SetScale(1);
    game.Frame();
    EXPECT_FLOAT_EQ(game.Get<Engine::Slider>("Time").Value(), 2);
}

TEST_F(TestHelperTest, CanBeDraggedAway) {
    const Vec3 before = game["Main"].transform->Position();
    game.Drag("Main", Engine::Spot(game["Main"]).screen + Vec2(300, 100));
    EXPECT_NEAR(game["Main"].transform->Position().x, before.x + 300, 1);
    EXPECT_EQ(TextOf("Main/Label"), "Hide"); // it was no tap
}

TEST_F(TestHelperTest, KeepsErrors) {
    Log::Warning("low memory");
    Log::Message("hello");
    EXPECT_FALSE(game["TestHelper"].Find("Main/Errors")->IsShown());
    Log::Exception(std::runtime_error("no bike"), "Yard", "a\n\nb\nc\nd\ne");
    Log::Error("no ball");
    game.Frame();
    EXPECT_EQ(TextOf("Main/Errors/Open/Label"), "ERRORS: 2");
    std::string copied;
    Engine::Device::Replace().copyText = [&](const std::string& text) { copied = text; };
    game.Tap("Copy");
    Engine::Device::Replace().copyText = nullptr;
    EXPECT_EQ(copied, "-- Yard std::runtime_error - no bike\n > a\n > b\n > c\n\n-- no ball\n\n");

    int taps = 0;
    game.Get<PointerClickHandler>("Door").click.Add(&game["Door"], [&](auto*) { ++taps; });
    game.Tap("Open");
    EXPECT_EQ(TextOf("List/Text"), copied);
    game.Run(0.3);
    game.Tap({600, 300});
    EXPECT_EQ(taps, 0);
    EXPECT_FALSE(game["TestHelper"].Find("List")->IsShown());
    game.Run(1.2);
    game.Tap({600, 300});
    EXPECT_EQ(taps, 1);
}

} // namespace KOZ
