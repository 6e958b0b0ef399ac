#include "framework/spare/panels/PausePanel.h"

#include "engine/device/Device.h"
#include "engine/input/Fingers.h"
#include "framework/platform/AdsInterop.h"
#include "framework/services/KeyListener.h"
#include "framework/services/PauseManager.h"

namespace KOZ {

namespace Device = Engine::Device;

COMPONENT(PausePanel, DialoguePanel)
COMPONENT(PauseButton, ButtonClickHandler)
COMPONENT(PauseToggleButton, ButtonClickHandler)

void PausePanel::OnShown() {
    DialoguePanel::OnShown();
    OnPause(PauseManager::IsPaused());
    PauseManager::OnPause.Add(this, &PausePanel::OnPause);
    if (show_on_esc) KeyListener::AddKey(Engine::Keys::back, {this, &PausePanel::OnKey});
}

void PausePanel::OnHidden() {
    DialoguePanel::OnHidden();
    PauseManager::OnPause.Remove(this, &PausePanel::OnPause);
    if (PauseManager::IsPaused()) PauseManager::SetPause(false);
    KeyListener::Remove({this, &PausePanel::OnKey});
}

void PausePanel::OnPause(bool pause) {
    if (!AdsInterop::IsFullscreenAdVisible()) ShowPannel(pause);
}

void PausePanel::OnKey(int key) {
    if (key == Engine::Keys::back) PauseManager::TogglePause();
}

void PausePanel::OnBlockerClick() { PauseManager::SetPause(false); }

void PausePanel::ShowPannel(bool show, bool use_tween) {
    DialoguePanel::ShowPannel(show, use_tween);
    if (!defaultSleepTimeout) defaultSleepTimeout = Device::SleepTimeout();
    if (defaultSleepTimeout != Device::neverSleep)
        Device::SetSleepTimeout(show ? Device::neverSleep : *defaultSleepTimeout);
}

void PausePanel::OnAppPaused(bool paused) {
    if (paused && !ignore_application_pause) PauseManager::SetPause(true);
}

void PauseButton::OnButtonClick() { PauseManager::SetPause(pause); }
void PauseToggleButton::OnButtonClick() { PauseManager::TogglePause(); }

} // namespace KOZ
