#include "framework/panels/WarningPanel.h"

#include "OwnContent.h"
#include "engine/device/Device.h"
#include "framework/Witness.h"
#include "framework/panels/EndlessRotation.h"
#include "framework/panels/ServiceMessage.h"
#include "framework/services/PauseManager.h"

namespace KOZ {

struct WarningPanelTest : testing::Test {
    Engine::Play game;
    Ref<Witness> witness = Object::New<Witness>("Witness");

    static bool IsSeen(std::string_view name) { return bool(World::FindObject(name)); }
    std::string Message() { return game.Get<Engine::Label>("Message").text; }
};

TEST_F(WarningPanelTest, AsksAndHearsOneAnswer) {
    for (const char* answer : {"Accept", "Cancel"}) {
        witness->heard.clear();
        WarningPanel::Show("Delete all?", true)->OnAccept({witness.Get(), &Witness::Hear}).OnCancel();
        game.Run(0.5);
        EXPECT_EQ(Message(), "Delete all?");
        game.Tap(answer);
        game.Tap(answer); // children tap twice
        EXPECT_EQ(witness->Count(), answer == std::string("Accept") ? 1 : 0);
        EXPECT_FALSE(WarningPanel::IsShown());
        game.Run(0.6);
        EXPECT_FALSE(IsSeen("WarningPanel"));
    }
}

TEST_F(WarningPanelTest, ATapBesideTheBoxCloses) {
    WarningPanel::ShowPleaseWait();
    game.Run(0.5);
    game.Tap("Box");
    EXPECT_TRUE(WarningPanel::IsShown());
    game.Tap({20, 20});
    EXPECT_FALSE(WarningPanel::IsShown());
}

TEST_F(WarningPanelTest, LiesAboveOrBeneathTheFade) {
    Ref<Object> fade = Object::New("Fade", ServiceContainer::Canvas().object);
    EXPECT_GT(WarningPanel::Show(true)->object->Sequence(), fade->Sequence());
    Ref<WarningPanel> beneath = WarningPanel::Show(false);
    EXPECT_LT(beneath->object->Sequence(), fade->Sequence());
    WarningPanel::Show(false); // takes the turn
    EXPECT_FALSE(beneath->object->IsActive());
    WarningPanel::Hide();
    game.Run(0.6);
    EXPECT_TRUE(beneath->object->IsActive());
    EXPECT_EQ(WarningPanel::Instance(), beneath);
}

TEST_F(WarningPanelTest, KeepsTheOneThatIsThereWhenSomethingBreaks) {
    Ref<WarningPanel> first = WarningPanel::Show("Hello", true);
    EXPECT_EQ(WarningPanel::ShowWarningTryLater(), first);
    EXPECT_EQ(Message(), "Hello");
}

TEST_F(WarningPanelTest, HidesInRealTime) {
    PauseManager::SetPause(true);
    WarningPanel::Show("Soon gone", true)->HideMessage(2);
    game.Run(1.9);
    EXPECT_TRUE(WarningPanel::IsShown());
    game.Run(0.2);
    EXPECT_FALSE(WarningPanel::IsShown());
    PauseManager::SetPause(false);
}

TEST_F(WarningPanelTest, ProgressIsEndlessOrKnown) {
    Ref<WarningPanel> panel = WarningPanel::ShowPleaseWait();
    const Engine::Image& ring = *panel->process_indicator;
    std::set<float> seen;
    for (int i = 0; i < 30; ++i, game.Frame()) seen.insert(ring.FillAmount());
    EXPECT_GT(seen.size(), 20u);
    panel->SetProgress(0.5f);
    game.Run(0.2);
    EXPECT_EQ(ring.FillAmount(), 0.5f);
    EXPECT_FALSE(ring.Get<EndlessRotation>());
}

TEST_F(WarningPanelTest, ASwitchTellsOfChangesOnly) {
    Ref<WarningPanel> panel = WarningPanel::Show("Load now?", true);
    panel->SetToggle("WiFi only", {witness.Get(), &Witness::HearFlag}, true);
    game.Run(0.5);
    EXPECT_EQ(panel->TryGetToggleValue(), true);
    EXPECT_EQ(witness->Count(), 0);
    game.Tap("Choice");
    EXPECT_EQ(witness->heard, std::vector<std::string>{"off"});
    EXPECT_EQ(panel->TryGetToggleValue(), false);
}

TEST_F(WarningPanelTest, APictureAcceptsToo) {
    WarningPanel::ShowNoConnection()->OnAccept({witness.Get(), &Witness::Hear});
    game.Run(0.5);
    game.Tap("Picture");
    EXPECT_EQ(witness->Count(), 1);
}

TEST_F(WarningPanelTest, AnUpdateWaitsInTheShop) {
    std::string opened;
    Engine::Device::Replace().openUrl = [&](const std::string& url) { return opened = url, true; };
    const auto before = std::exchange(Engine::Device::About().platform, Engine::Device::Platform::Android);
    WarningPanel::ShowUpdateApplication();
    game.Run(0.5);
    game.Tap("Accept");
    EXPECT_TRUE(opened.starts_with("market://details?id=fourclubs")) << opened;
    EXPECT_TRUE(WarningPanel::IsShown());
    Engine::Device::About().platform = before;
    Engine::Device::Replace().openUrl = {};
}

TEST_F(WarningPanelTest, WithoutATemplateAllCallsWork) {
    OwnContent nothing{};
    Ref<WarningPanel> panel = WarningPanel::Show("Hello", false);
    panel->SetTitle("Title")
        .SetImage(nullptr, true)
        .SetEndlessProgress()
        .OnAccept()
        .OnCancel()
        .SetToggle("?");
    panel->SetProgress(0.5f);
    EXPECT_EQ(panel->TryGetToggleValue(), std::nullopt);
    EXPECT_TRUE(WarningPanel::IsShown());
    WarningPanel::Hide();
    EXPECT_FALSE(WarningPanel::IsShown());
}

TEST_F(WarningPanelTest, AServiceMessageStaysWhileThereIsNews) {
    ServiceMessage::Show("1 MB", 3);
    game.Run(1);
    Ref<ServiceMessage> box = ServiceMessage::Show("2 MB");
    game.Run(4);
    EXPECT_TRUE(box->IsShown());
    EXPECT_EQ(box->message->text, "2 MB");
    box->SetPosition(Engine::TextAlign::Bottom);
    EXPECT_EQ(box->Get<Engine::Rectangle>()->Pivot(), Vec2(0.5f, 0));
    ServiceMessage::Hide(1);
    game.Run(1.1);
    EXPECT_FALSE(box->IsShown());
}

} // namespace KOZ
