/*
 * Shows an overlay that refreshes its figures about once a second and collects errors from the log
 * as they arrive. While shown it listens to the log and to fullscreen ads; hiding it removes both
 * listeners, so what happens meanwhile is not counted. Errors gather in one growing text, which
 * reaches the error view when that is opened.
 */
#include "framework/debug/TestHelper.h"

#include "engine/device/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "framework/audio/AudioController.h"
#include "framework/platform/AdsInterop.h"

#include <sstream>

namespace KOZ {

COMPONENT(TestHelper, Component, OpenErrors, CloseErrors, CopyErrors)

constexpr float scaleStep = 0.5f;         // of time, for each step of the slider
constexpr int slowFps = 15, fairFps = 50; // below: red, orange
constexpr int mostTraceLines = 3;
constexpr std::string_view arrow = "►"; // of the channels' tags; the game's font has none

void TestHelper::OnCreated() {
    AgentObject::OnCreated();
    const Vec2 screen = Get<Engine::Rectangle>()->Size();
    Engine::Rectangle& button = *Engine::Rectangle::Of(*mainButton->object);
    // Width follows the longer side and height the shorter, so turning the screen keeps the size:
    // 1920 x 1080 and 1080 x 1920 both give 124.8 x 64.8.
    button.SetSize({std::max(screen.x, screen.y) * 0.065f, std::min(screen.x, screen.y) * 0.06f});
    button.SetAnchoredPosition({screen.x * 0.01f, screen.y * -0.5f});
    mainButton->onChanged.Add(this, &TestHelper::SetOpen);
    timeScale->onChanged.Add(this, &TestHelper::SetTimeScale);
}

void TestHelper::OnShown() {
    logListener = Log::AddListener([this](const Log::Entry& entry) { HandleLog(entry); });
    AdsInterop::OnFullscreenAdVisibilityChanged.Add(this, &TestHelper::CountAd);
}

void TestHelper::OnHidden() {
    Log::RemoveListener(logListener);
    AdsInterop::OnFullscreenAdVisibilityChanged.Remove(this, &TestHelper::CountAd);
}

void TestHelper::OnDrag(Engine::PointerEvent& event) {
    Engine::Rectangle& button = *Engine::Rectangle::Of(*mainButton->object);
    // The delta is in screen units: at a canvas scale of 2, a drag of 10 moves the button by 5.
    button.SetAnchoredPosition(button.AnchoredPosition() + event.delta / button.GetCanvas()->Scale());
}

// ---- what it shows ----

void TestHelper::SetOpen(bool open) {
    opened->object->SetActive(open);
    information->object->SetActive(open);
    UpdateInformation();
}

void TestHelper::OnFrame() {
    // Follows a time scale set elsewhere. It is set silently, as a normal change would call
    // SetTimeScale each frame.
    timeScale->SetSilently(Time::Scale() / scaleStep);
    timeLabel->text = Text("<b>Scale x", Time::Scale(), "</b>");
    // Real time keeps the refresh going when the game's time is slowed or stopped. The check of
    // the delta also guards the division below.
    if (Time::Real() < nextUpdateTime || Time::RealDelta() <= 0) return;
    nextUpdateTime = Time::Real() + 1;
    // A frame of slightly over 1/30 s gives 29.9999, which would be cut to 29; the small addition
    // makes it 30.
    lastFPS = int(1 / Time::RealDelta() + 0.01f); // 1/30 s is a little more than that
    UpdateInformation();
}

static std::string TwoDigits(int number) { return Text(number < 10 ? "0" : "", number); }

void TestHelper::UpdateInformation() {
    mainLabel->text = mainButton->IsOn() ? "Hide" : Text(lastFPS);
    const Ref<Engine::Scene> scene = Engine::Scene::Active();
    const int played = int(Time::Real());
    // Minutes are not split into hours: 125 s reads 02:05, and 3725 s reads 62:05.
    information->text =
        Text("Scene: <b>", scene->name, "</b> : ", int(scene->Age()), " sec\nInter count ", interShownCount,
             "\nTime: ", TwoDigits(played / 60), ':', TwoDigits(played % 60));
    // 14 is red, 15 to 49 orange, and from 50 on the text keeps its own colour.
    const char* color = lastFPS < slowFps ? "red" : lastFPS < fairFps ? "orange" : nullptr;
    information->text +=
        color ? Text("<color=", color, "> FPS: ", lastFPS, "</color>") : Text(" FPS: ", lastFPS);
}

void TestHelper::SetTimeScale(float steps) {
    // The slider counts steps, so 3 means a scale of 1.5; OnFrame does the reverse.
    Time::SetScale(steps * scaleStep);
    AudioController::ChangeHandleTimeScaleForAudio(true);
}

// ---- errors ----

void TestHelper::HandleLog(const Log::Entry& entry) {
    if (entry.type != Log::Type::Error && entry.type != Log::Type::Exception) return;
    errorsList += Text("-- ", entry.text, '\n');
    // Searching from the end finds the tag of the entry just added before any older text.
    if (size_t at = errorsList.rfind(arrow); at != errorsList.npos) errorsList.replace(at, arrow.size(), ">");
    std::istringstream trace(entry.trace);
    std::string line;
    // Empty lines are skipped without using up one of the three places.
    for (int count = 0; count < mostTraceLines && std::getline(trace, line);)
        if (!line.empty()) errorsList += Text(" > ", line, '\n'), ++count;
    errorsList += '\n';
    errorsLabel->text = Text("ERRORS: ", ++errorsCount);
    errorsButton->object->SetActive(true);
}

void TestHelper::OpenErrors() {
    // The text is taken over here only, so an error that arrives while the view is open appears at
    // the next opening.
    errorsText->text = errorsList;
    errorsView->object->SetActive(true);
    // The scroll position depends on the content's height, so the new text must be laid out first.
    Engine::Layout::UpdateAll();
    errorsView->SetVerticalPosition(0); // the latest
}

void TestHelper::CloseErrors() { errorsView->object->SetActive(false); }
void TestHelper::CopyErrors() { Engine::Device::CopyText(errorsList); }

} // namespace KOZ
