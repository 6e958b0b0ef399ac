#include "foundation/spare/widgets/ChangeFontOnLanguageChange.h"

#include "engine/ui/Label.h"
#include "framework/localization/LocalizationManager.h"

namespace Game::Scripts::Common {

using KOZ::LocalizationManager;

void ChangeFontOnLanguageChange::OnCreated() {
    LocalizationManager::OnLanguageLoaded.Add(this, &ChangeFontOnLanguageChange::UpdateFont);
}

void ChangeFontOnLanguageChange::OnShown() { UpdateFont(LocalizationManager::GetLanguage()); }

void ChangeFontOnLanguageChange::UpdateFont(Languages::Language language) {
    const auto listed = std::ranges::find(LanguageFontMapping, language, &LanguageFontMap::Language);
    const bool hasOwn = listed != LanguageFontMapping.end() && listed->Font != Face::None;
    Get<Engine::Label>()->style.bold = (hasOwn ? listed->Font : Default.Font) == Face::Bold;
}

COMPONENT(ChangeFontOnLanguageChange, Component)

} // namespace Game::Scripts::Common
