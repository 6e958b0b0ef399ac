#include "framework/debug/HiddenInformation.h"

#include "framework/Witness.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "engine/ui/Label.h"
#include "engine/ui/Toggle.h"
#include "framework/KOZSettings.h"
#include "framework/audio/AudioController.h"
#include "framework/debug/CanvasConstructor.h"
#include "framework/debug/HiddenMenuExtension.h"
#include "framework/debug/KOZDebug.h"
#include "framework/debug/TestHelper.h"
#include "framework/scenes/SceneLoader.h"

namespace KOZ {

constexpr auto secretPlace = R"({ "Camera": { "Camera": {} }, "Canvas": { "Canvas": {}, "children": {
    "Secret": { "size": [100, 100], "Image": {}, "HiddenInformation": {} } } } })";

struct DeveloperMenuTest : testing::Test {
    Engine::Play game;
    std::string code = KOZSettings::Settings().developer_menu_code;

    DeveloperMenuTest() {
        Engine::Scene::FromText("InitScene", secretPlace); // one that the game can come back to
        game.Frame();
    }
    static std::string Current() { return SceneLoader::GetCurrentSceneName(); }

    void TapSecret(int times, double pause = 0) {
        for (; times > 0 && World::FindObject("Secret"); --times) {
            game.Tap("Secret");
            game.Run(pause);
        }
    }
    void Enter(std::string_view digits) {
        game.Tap("Code");
        Engine::Keys::Type(digits);
        game.Frame();
        game.Tap("Enter");
        game.Run(1.2);
    }
    void OpenMenu() {
        TapSecret(6);
        game.Run(1.2);
        Enter(code);
    }
    /// The control with that label.
    static Object& Control(std::string_view label) {
        for (Ref<Engine::Label>& one : World::FindAll<Engine::Label>())
            if (one->text == label) return *one->object->Parent();
        throw std::runtime_error(Text("no control \"", label, '"'));
    }
};

TEST_F(DeveloperMenuTest, OpensAfterSixQuickTapsAndTheCode) {
    TapSecret(5);
    game.Run(8);
    TapSecret(5, 1.7);
    TapSecret(4);
    EXPECT_EQ(Current(), "InitScene");
    game.Run(8);
    TapSecret(6);
    game.Run(1.2);
    EXPECT_EQ(Current(), "HiddenMenu");
    EXPECT_FALSE(World::FindObject("Secret"));

    Enter("0000");
    EXPECT_TRUE(World::FindObject("AccessGate"));
    Enter("\b\b\b\b" + code);
    EXPECT_FALSE(World::FindObject("AccessGate"));
    game.Tap(Control("Close"));
    game.Run(3);
    EXPECT_EQ(Current(), "InitScene");
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(DeveloperMenuTest, CancelLeadsBack) {
    TapSecret(6);
    game.Run(1.2);
    game.Tap("Cancel");
    game.Run(3);
    EXPECT_EQ(Current(), "InitScene");
}

TEST_F(DeveloperMenuTest, ThePlaceMayBeAColliderOfTheWorld) {
    Engine::Scene::FromText("InitScene", R"({ "Camera": { "Camera": {}, "PointerRaycaster": {} },
        "Secret": { "BoxCollider": { "size": [2, 2] }, "HiddenInformation": {} } })");
    game.Frame();
    TapSecret(5);
    EXPECT_EQ(Current(), "InitScene");
    TapSecret(1);
    EXPECT_EQ(Current(), "HiddenMenu");
}

TEST_F(DeveloperMenuTest, StaysShutWithoutACode) {
    const_cast<KOZSettingsData&>(KOZSettings::Settings()).developer_menu_code.clear();
    TapSecret(12);
    const_cast<KOZSettingsData&>(KOZSettings::Settings()).developer_menu_code = code;
    EXPECT_EQ(Current(), "InitScene");
}

TEST_F(DeveloperMenuTest, ItsSwitchesSwitch) {
    OpenMenu();
    const struct {
        const char* label;
        bool (*isOn)();
    } rows[] = {
        {"Debug KOZ", [] { return Debug::IsSetOn(KOZDebug::Audio); }},
        {"Unlock progress", [] { return KOZSettings::isUnlockedProgress; }},
        {"Enable Music", [] { return !AudioController::GetGroup(StreamGroup::MUSIC)->IsMuted(); }},
        {"Test Helper", [] { return bool(TestHelper::Instance()); }},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.label);
        const bool before = row.isOn();
        EXPECT_EQ(Control(row.label).Get<Engine::Toggle>()->IsOn(), before);
        game.Tap(Control(row.label));
        EXPECT_NE(row.isOn(), before);
        game.Tap(Control(row.label));
        EXPECT_EQ(row.isOn(), before);
    }
}

TEST_F(DeveloperMenuTest, ClearsWhatWasSaved) {
    Engine::Preferences::SetInt("ResourceCount-Diamonds", 5);
    OpenMenu();
    game.Tap(Control("Clear data"));
    EXPECT_FALSE(Engine::Preferences::Has("ResourceCount-Diamonds"));
}

// ---- what others add ----

static bool addsMore = false;
static void AddOne(Object& row) {
    if (addsMore) CanvasConstructor::AddButton(row, "More", {});
}
static void Fail(Object&) {
    if (addsMore) throw std::runtime_error("no");
}
static void AddLine(Object& label) {
    if (addsMore) label.Get<Engine::Label>()->text += "\nServer: none";
}

TEST_F(DeveloperMenuTest, TakesWhatOthersAdd) {
    HiddenMenuExtensions::Add(HiddenMenuExtension::Utility, "Broken", &Fail, 200);
    for (int i = 0; i < 5; ++i) HiddenMenuExtensions::Add(HiddenMenuExtension::Utility, "More", &AddOne);
    HiddenMenuExtensions::Add(HiddenMenuExtension::BuildInfo, "Server", &AddLine);
    struct : Engine::Tracked {
    } listener;
    HiddenInformation::onCreateGUI.Add(&listener,
                                       [](Object& column) { CanvasConstructor::AddHorizontal(column); });
    addsMore = true;
    LogLines log;
    Engine::Screen::Resize(720, 1280);
    game.Frame();
    OpenMenu();
    Engine::Screen::Resize(1280, 720);
    addsMore = false;

    EXPECT_TRUE(log.Has(Log::Type::Exception, "Hidden menu attach Utility extension failed. Target: Broken"));
    std::vector<size_t> rows;
    for (const Object* row : game["Controls"].Children()) rows.push_back(row->Children().size());
    // The broken one keeps its place; the last row is the quality.
    EXPECT_EQ(rows, (std::vector<size_t>{4, 3, 4, 1, 0, 3}));
    EXPECT_EQ(Control("Debug KOZ").SiblingIndex(), 0);
    EXPECT_FLOAT_EQ(game.Get<Engine::Rectangle>("Controls").Size().y, 6 * 70);
    EXPECT_FLOAT_EQ(game.Get<Engine::Rectangle>("Information").Size().y, 4 * 30);
}

} // namespace KOZ
