/*
 * Copies the menu from a resource and fills it over several frames: information first, then
 * controls, then the large blocks. Other parts of the game contribute through the extension list
 * at fixed points of this sequence, and each kind gets the object that suits it. The scene name
 * stored by Show is read again when the menu closes and switches back.
 */
#include "framework/debug/HiddenWindow.h"

#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "framework/debug/CanvasConstructor.h"
#include "framework/debug/HiddenInformation.h"
#include "framework/debug/HiddenMenuExtension.h"
#include "framework/debug/TestHelper.h"
#include "framework/platform/ConstSettings.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/store/InAppReview.h"

namespace KOZ {

COMPONENT(HiddenWindow, Component)

constexpr float textLineHeight = 30;                 // units
constexpr int rowOfPortrait = 4, rowOfLandscape = 7; // controls

void HiddenWindow::Show(std::string backToScene) {
    Engine::Copy(*Resources::Load<HiddenWindow>("Developer/Menu"))->backToSceneName = std::move(backToScene);
}

// A coroutine, so that the bar can move between the steps: the wait after each new width leaves a
// frame to draw it.
Steps HiddenWindow::Build() {
    // The right anchor is the filled share of the parent's width, so 0.5 fills half.
    const auto showProgress = [this](float part) { progress->SetAnchors({{0, 0}, {part, 1}}); };
    co_await NextFrame();
    AddInformation();
    showProgress(0.5f);
    co_await NextFrame();
    AddControls();
    showProgress(0.7f);
    co_await NextFrame();
    // Blocks go beside the column of rows, not into it.
    Object& content = *controls->object->Parent();
    HiddenMenuExtensions::AttachAll(HiddenMenuExtension::GUIBlock, [&]() -> Object& { return content; });
    Engine::Destroy(loading->object);
}

void HiddenWindow::AddInformation() {
    const Engine::Device::Facts& about = Engine::Device::About();
    information->text =
        Text(about.applicationId, ": <b>", about.applicationVersion, "</b>\n",
             Engine::EnumName(about.platform), ": <b>", about.system, "</b> Vantir: <b>",
             ConstSettings::version, "</b>\nCore: ", about.processorCount, 'x', about.processorFrequency,
             "hz ", about.system, " RAM: ", about.systemMemory, " GPU: ", about.graphicsMemory);
    // Extensions may append to the label, so they must run before the line ends are counted.
    HiddenMenuExtensions::AttachAll(HiddenMenuExtension::BuildInfo,
                                    [&]() -> Object& { return *information->object; });
    // The text above brings two line ends of its own, which makes 3 lines or 90 units; one more
    // line from an extension makes it 120.
    const auto lineEnds = std::count(information->text.begin(), information->text.end(), '\n');
    information->GetRectangle().SetHeight(textLineHeight * float(lineEnds + 1));
}

void HiddenWindow::AddControls() {
    Object& column = *controls->object;
    Object* row = &CanvasConstructor::AddHorizontal(column);
    CanvasConstructor::AddButton(*row, "Rate app", &Services::InAppReview::OpenBrowser);
    CanvasConstructor::AddToggle(*row, "Test Helper", bool(TestHelper::Instance()),
                                 {this, &HiddenWindow::ToggleTestHelper});
    CanvasConstructor::AddButton(*row, "Clear data", {this, &HiddenWindow::ClearData});
    CanvasConstructor::AddButton(*row, "Close", {this, &HiddenWindow::CloseWindow});

    // A square screen counts as portrait.
    const int longest = Engine::Screen::width > Engine::Screen::height ? rowOfLandscape : rowOfPortrait;
    // The counter lives in the callable and goes up once per control. It starts at 0, so the first
    // control opens a new row below the fixed buttons; in portrait, nine controls fill rows of 4,
    // 4 and 1. `row` is captured by reference, so it stays the current row between calls.
    HiddenMenuExtensions::AttachAll(HiddenMenuExtension::Utility, [&, count = 0]() mutable -> Object& {
        if (count++ % longest == 0) row = &CanvasConstructor::AddHorizontal(column);
        return *row;
    });
    HiddenInformation::onCreateGUI.Raise(column);
    HiddenMenuExtensions::AttachAll(HiddenMenuExtension::GUILine, [&]() -> Object& { return column; });
}

void HiddenWindow::ToggleTestHelper(bool on) {
    if (on)
        TestHelper::CheckAgent("Developer/TestHelper");
    else
        Engine::Destroy(TestHelper::Instance()->object);
}

void HiddenWindow::ClearData() {
    Engine::Preferences::DeleteAll();
    Engine::Preferences::Flush();
}

void HiddenWindow::CloseWindow() {
    // Listeners get the menu's object before the scene switch begins.
    HiddenMenuExtensions::AttachAll(HiddenMenuExtension::OnClosed, [&]() -> Object& { return *object; });
    SceneLoader::SwitchToScene(backToSceneName);
}

} // namespace KOZ
