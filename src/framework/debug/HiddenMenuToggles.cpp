/*
 * Each control here is a small function that adds itself to the object it is given; registering
 * only stores pointers to these functions in the extension list. They run when the menu is built,
 * so a toggle starts from the state at that time.
 */
#include "framework/debug/HiddenMenuToggles.h"

#include "framework/KOZSettings.h"
#include "framework/audio/AudioController.h"
#include "framework/debug/CanvasConstructor.h"
#include "framework/debug/HiddenMenuExtension.h"
#include "framework/debug/KOZDebug.h"

namespace KOZ {

static void AddDebugToggle(Object& row) {
    // Shows whether the Game channel was switched on by hand, so a channel that is on by default
    // reads as off. A change affects all channels.
    CanvasConstructor::AddToggle(row, "Debug KOZ", Debug::IsSetOn(KOZDebug::Game), &Debug::SetAll);
}

static void SetUnlockedProgress(bool on) { KOZSettings::isUnlockedProgress = on; }
static void AddUnlockProgress(Object& row) {
    CanvasConstructor::AddToggle(row, "Unlock progress", KOZSettings::isUnlockedProgress,
                                 &SetUnlockedProgress);
}

// The group holds "muted", the toggle shows "enabled", hence the negation here and in
// AddMusicToggle.
static void EnableMusic(bool on) { AudioController::GetGroup(StreamGroup::MUSIC)->Mute(!on); }
static void AddMusicToggle(Object& row) {
    const bool isOn = !AudioController::GetGroup(StreamGroup::MUSIC)->IsMuted();
    CanvasConstructor::AddToggle(row, "Enable Music", isOn, &EnableMusic);
}

static void AddQualityMenu(Object& column) {
    Engine::Copy(*Resources::Load<Object>("Developer/Quality"), &column);
}

void RegisterHiddenMenuToggles() {
    // Above the default priority of 0, so the debug toggle comes before the other two.
    constexpr int first = 100;
    HiddenMenuExtensions::Add(HiddenMenuExtension::Utility, "Debug", &AddDebugToggle, first);
    HiddenMenuExtensions::Add(HiddenMenuExtension::Utility, "KOZSettings", &AddUnlockProgress);
    HiddenMenuExtensions::Add(HiddenMenuExtension::Utility, "AudioController", &AddMusicToggle);
    HiddenMenuExtensions::Add(HiddenMenuExtension::GUILine, "QualitySettingsMenu", &AddQualityMenu);
}

} // namespace KOZ
