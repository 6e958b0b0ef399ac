/*
 * Keeps a label's text in step with the loaded language for as long as it is shown.
 */
#include "framework/localization/LanguageTextKey.h"

#include "framework/localization/LocalizationManager.h"

namespace KOZ {

using Localization::LanguageTextKey;
COMPONENT(LanguageTextKey, Component, Refresh)

void LanguageTextKey::OnShown() {
    // Changes made while this was hidden went unheard, so the text is fetched anew.
    Refresh();
    LocalizationManager::OnLanguageLoaded.Add(this, &LanguageTextKey::Refresh);
}

void LanguageTextKey::OnHidden() {
    LocalizationManager::OnLanguageLoaded.Remove(this, &LanguageTextKey::Refresh);
}

void LanguageTextKey::Refresh() {
    const Ref<Engine::Label> label = Get<Engine::Label>();
    // Kept from before the first overwriting, so that later refreshes do not fall back on an older
    // translation.
    if (defaultValue.empty()) defaultValue = label->text;
    label->text = Translate(defaultValue);
}

std::string LanguageTextKey::Translate(const std::string& authored) const {
    return LocalizationManager::GetString(text_key, authored);
}

} // namespace KOZ
