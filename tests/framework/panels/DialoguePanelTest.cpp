#include "framework/spare/panels/DialoguePanel.h"

#include "framework/Witness.h"
#include "framework/services/PauseManager.h"

namespace KOZ {

struct DialoguePanelTest : testing::Test {
    Engine::Play game{R"({ "Canvas": { "Canvas": {}, "children": { "Dialogue": {
        "anchors": "Fill", "SettingsPanel": { "pannel": "Box", "blocker": "Blocker", "contains_external_links": true },
        "children": { "Blocker": { "anchors": "Fill", "Image": {} }, "Box": { "size": [300, 200], "Image": {} } } } } } })"};
    SettingsPanel& panel = game.Get<SettingsPanel>("Dialogue");
    const Engine::Spot beside{20, 20};

    DialoguePanelTest() { game.Frame(); }
    float Size() const { return panel.pannel->Scale().x; }
};

TEST_F(DialoguePanelTest, PopsInAndATapBesideItCloses) {
    EXPECT_FALSE(panel.pannel->object->IsActive());
    panel.OpenSettingsPannel();
    game.Tap(beside); // the same finger that opened it
    EXPECT_TRUE(panel.IsVisible());
    game.Run(0.3);
    EXPECT_EQ(Size(), 1);
    game.Tap("Box");
    EXPECT_TRUE(panel.IsVisible());
    game.Tap(beside);
    EXPECT_FALSE(panel.IsVisible());
    EXPECT_TRUE(panel.blocker->IsActive()); // it still shrinks
    game.Run(0.3);
    EXPECT_FALSE(panel.blocker->IsActive());
}

TEST_F(DialoguePanelTest, TurnsBackHalfWayAlsoWhileTheGameIsPaused) {
    PauseManager::SetPause(true);
    panel.ShowPannel(true);
    game.Run(0.3);
    panel.ShowPannel(false);
    game.Run(0.1);
    const float half = Size();
    EXPECT_NEAR(half, 0.5f, 0.12f);
    panel.ShowPannel(true);
    game.Frame();
    EXPECT_GT(Size(), half - 0.01f);
    game.Run(0.2);
    EXPECT_EQ(Size(), 1);
    PauseManager::SetPause(false);
}

TEST_F(DialoguePanelTest, MakesRoomForAHigherView) {
    struct View : Component, IOrderedView {
        void OnVisibilityChanged(bool) override {}
        void OnDestroyed() override { OrderedViewsManager::RemoveView(this); }
    };
    for (bool closes : {true, false}) {
        SCOPED_TRACE(closes);
        panel.disable_on_overlap_view = closes;
        panel.ShowPannel(true);
        game.Run(0.3);
        Ref<View> higher = Object::New<View>("Higher");
        OrderedViewsManager::AddView(higher.Get());
        game.Run(0.3);
        EXPECT_FALSE(panel.pannel->object->IsActive());
        Engine::DestroyNow(higher->object);
        game.Run(0.3);
        EXPECT_EQ(panel.pannel->object->IsActive(), !closes);
    }
}

} // namespace KOZ
