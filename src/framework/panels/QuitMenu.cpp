/*
 * Listens for the back key between OnShown and OnHidden; a press opens the question, or closes it
 * if it is open.
 */
#include "framework/panels/QuitMenu.h"

#include "engine/device/Device.h"
#include "engine/input/Fingers.h"
#include "framework/audio/AudioController.h"
#include "framework/localization/LocalizationManager.h"
#include "framework/services/KeyListener.h"

namespace KOZ {

COMPONENT(QuitMenu, Component, ShowQuitDialogue, HideDialogue)

void QuitMenu::OnShown() { KeyListener::AddKey(Engine::Keys::back, {this, &QuitMenu::OnKey}); }
void QuitMenu::OnHidden() { KeyListener::Remove({this, &QuitMenu::OnKey}); }

void QuitMenu::OnKey(int key) {
    if (key == Engine::Keys::back) ShowQuitDialogue();
}

void QuitMenu::ShowQuitDialogue() {
    // A panel closed by its own button may still be referenced, so being disposed counts as closed
    // and the next press asks anew.
    if (panel && !panel->IsDisposed()) return HideDialogue();
    panel = WarningPanel::Show(LocalizationManager::GetString(localizationKey, defaultMessage), false);
    // Accepting quits without closing the box; cancelling or tapping beside it closes it.
    panel->OnAccept(&Engine::Device::Quit, false).OnCancel().OnFadeClick({}, true);
    if (!voice.empty()) AudioController::PlayVoice(voice);
}

void QuitMenu::HideDialogue() {
    if (panel) panel->HideMessage();
    panel = nullptr;
}

} // namespace KOZ
