#include "framework/spare/localization/LanguageText.h"

#include "framework/localization/LocalizationManager.h"

namespace KOZ {

using Localization::LanguageText;
using Localization::LanguageTextKey;
COMPONENT(LanguageText, LanguageTextKey)

std::string LanguageText::Translate(const std::string&) const {
    return LocalizationManager::GetString(Engine::EnumName(alias));
}

} // namespace KOZ
