#include "framework/spare/debug/MemoryProfilerView.h"

#include "Play.h"
#include "framework/debug/TestHelper.h"
#include "framework/spare/debug/OverlayVectors.h"

#include <gmock/gmock.h>

namespace DevOverlay::UI {

TEST(MemoryOverlay, WritesBytesInGroupsOfThree) {
    const std::pair<std::int64_t, const char*> rows[] = {{0, "0B"},
                                                         {512, "512B"},
                                                         {1000, "1KB 000B"},
                                                         {1234567, "1MB 234KB 567B"},
                                                         {1234567890123, "1234GB 567MB 890KB 123B"}};
    for (const auto& [bytes, text] : rows) EXPECT_EQ(MemoryProfilerView::FormatMemory(bytes), text);
}

TEST(MemoryOverlay, ComesWithTheTestersAndFollowsOnlyAFingerThatHeldIt) {
    Engine::Play game(R"({ "Memory": { "template": "Developer/MemoryOverlay" } })");
    Engine::Label& label = game.Get<Engine::Label>("Box");
    game.Run(0.5);
    EXPECT_EQ(label.text, "");

    KOZ::TestHelper::CheckAgent("Developer/TestHelper");
    Engine::Scene::FromText("Next", "{}", Engine::Scene::Mode::Add);
    game.Frame();
    EXPECT_TRUE(label.IsShown());
    EXPECT_THAT(label.text, testing::HasSubstr("System Used Memory: "));
    EXPECT_THAT(label.text, testing::Not(testing::HasSubstr("GC")));

    const auto topLeft = [&] { return Vec2(label.GetRectangle().WorldCorners()[1]); };
    game.Drag({100, 690}, {400, 300});
    EXPECT_LT(Distance(topLeft(), {8, 720}), 0.1f);

    game.Press({100, 690});
    game.Run(0.6);
    game.Move({400, 390});
    EXPECT_LT(Distance(topLeft(), {308, 424}), 0.1f);
    game.Move({1279, 1});
    EXPECT_LT(Distance(Vec2(label.GetRectangle().WorldCorners()[3]), {1280, 0}), 0.1f);
}

TEST(OverlayVectors, TurnAndStretch) {
    EXPECT_TRUE(NearlyEqual(Vector2Extensions::RotateBy({2, 1}, Engine::pi / 2), {-1, 2}));
    EXPECT_TRUE(NearlyEqual(Vector2Extensions::NormalizeBox({2, -4}), {0.5f, -1}));
    EXPECT_TRUE(NearlyEqual(Vector2Extensions::GetNormal({1, 1}, {4, 2}), {-0.25f, 0.75f}));
    EXPECT_TRUE(NearlyEqual(Vector2Extensions::GetNormal({0, 0}, {1, -1}), {0, 0}));
    EXPECT_TRUE(NearlyEqual(Vector3Extensions::Rotate({2, 1, 0}, 0, 0, 90, {1, 1, 0}), {1, 2, 0}));
    EXPECT_TRUE(NearlyEqual(Vector3Extensions::NormalizeBox({1, 2, -4}), {0.25f, 0.5f, -1}));
}

} // namespace DevOverlay::UI
