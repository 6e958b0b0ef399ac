/*
 * Lets a toggle stand for one language and choose it when switched on.
 */
#include "framework/localization/LangToggle.h"

namespace KOZ {

using Localization::LangToggle;
COMPONENT(LangToggle, Component)

void LangToggle::OnStarted() {
    if (!Languages::IsAvailable(lang)) return object->SetActive(false);
    const Ref<Engine::Toggle> toggle = Get<Engine::Toggle>();
    // Set before subscribing, so that showing the present language does not choose it anew.
    if (lang == Languages::GetLanguage()) toggle->Set(true);
    toggle->onChanged.Add(this, &LangToggle::OnValueChanged);
}

void LangToggle::OnValueChanged(bool isOn) {
    if (isOn) Languages::SetLanguage(lang);
}

} // namespace KOZ
