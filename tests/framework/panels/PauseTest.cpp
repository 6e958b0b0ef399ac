#include "framework/services/PauseManager.h"

#include "engine/device/Device.h"
#include "framework/Witness.h"
#include "framework/audio/AudioController.h"
#include "framework/panels/QuitMenu.h"
#include "framework/platform/AdsInterop.h"
#include "framework/spare/panels/PausePanel.h"

namespace KOZ {

namespace Keys = Engine::Keys;

struct PauseTest : testing::Test {
    Engine::Play game{R"({
        "UI": { "Canvas": {}, "children": { "Panel": { "template": "UI/PausePanel" }, "Hold": { "template": "UI/PauseButton", "anchors": "TopRight", "at": [-80, -80] } } } })"};
    PausePanel& panel = game.Get<PausePanel>("Panel");

    PauseTest() { game.Run(0.3); }
    ~PauseTest() override { PauseManager::SetPause(false); }
    void PressBack() {
        Keys::Press(Keys::back);
        game.Frame();
        Keys::Release(Keys::back);
        game.Run(0.3);
    }
    static bool IsHeld() {
        return PauseManager::IsPaused() && Time::Scale() == 0 && AudioController::IsPaused();
    }
};

TEST_F(PauseTest, APlayerHoldsTheGameAndLetsItGoOn) {
    game.Tap("Hold");
    game.Run(0.3);
    EXPECT_TRUE(IsHeld());
    EXPECT_TRUE(panel.pannel->object->IsActive());
    Time::SetScale(1); // whoever forgets that the game is held
    game.Run(0.1);
    EXPECT_TRUE(IsHeld());
    game.Tap("Resume");
    game.Run(0.3);
    EXPECT_FALSE(PauseManager::IsPaused());
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_FALSE(panel.pannel->object->IsActive());

    PressBack();
    EXPECT_TRUE(IsHeld());
    game.Tap({20, 20}); // beside the panel
    EXPECT_FALSE(PauseManager::IsPaused());
}

TEST_F(PauseTest, TheBackgroundHoldsTheGameUnlessThePlayerDoes) {
    World::Pause(true);
    EXPECT_TRUE(IsHeld());
    World::Pause(false);
    EXPECT_FALSE(PauseManager::IsPaused());

    PauseManager::SetPause(true);
    World::Pause(true);
    World::Pause(false);
    EXPECT_TRUE(IsHeld());
    PauseManager::SetPause(false);

    panel.IgnoreApplicationPause(false);
    World::Pause(true);
    World::Pause(false);
    EXPECT_TRUE(IsHeld());
}

TEST_F(PauseTest, AnAdIsNoPause) {
    AdsInterop::SetFullscreenAdVisible(true);
    World::Pause(true);
    EXPECT_FALSE(PauseManager::IsPaused());
    AdsInterop::SetFullscreenAdVisible(false);
}

TEST_F(PauseTest, ALeavingPanelLetsTheGameGoOn) {
    PauseManager::SetPause(true);
    Engine::DestroyNow(panel.object);
    EXPECT_FALSE(PauseManager::IsPaused());
}

TEST_F(PauseTest, TheScreenStaysAwakeMeanwhile) {
    constexpr int before = 45;
    Engine::Device::SetSleepTimeout(before);
    Engine::Scene::FromText(
        "Sleepy", R"({ "UI": { "Canvas": {}, "children": { "Panel": { "template": "UI/PausePanel" } } } })");
    game.Run(0.3);
    EXPECT_EQ(Engine::Device::SleepTimeout(), before);
    PauseManager::SetPause(true);
    EXPECT_EQ(Engine::Device::SleepTimeout(), Engine::Device::neverSleep);
    PauseManager::SetPause(false);
    EXPECT_EQ(Engine::Device::SleepTimeout(), before);
}

TEST_F(PauseTest, TheBackKeyAsksBeforeTheGameEnds) {
    Engine::DestroyNow(panel.object);
    Object::New<QuitMenu>("Quit");
    const auto isAsking = [] { return bool(World::FindObject("Accept")); };
    for (bool asks : {true, false, true}) {
        PressBack();
        game.Run(0.3);
        EXPECT_EQ(isAsking(), asks);
    }
    game.Tap("Cancel");
    game.Run(0.6);
    EXPECT_FALSE(isAsking());
    EXPECT_FALSE(Engine::Device::QuitRequested());
    PressBack();
    game.Run(0.3);
    game.Tap("Accept");
    EXPECT_TRUE(Engine::Device::QuitRequested());
}

} // namespace KOZ
