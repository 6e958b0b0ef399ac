#include "framework/localization/LocalizationManager.h"

#include "framework/AwakeStatic.h"
#include "framework/KOZSettings.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LoadableLangText.h"

namespace KOZ {

using Language = Languages::Language;
using Localization::LocalizationText;

namespace {

bool isReady = false;
Language loaded = Language::None;
std::optional<LocalizationText> texts;
Language textsOf = Language::None; ///< another one than `loaded` while its texts are on their way or missing
bool isChanging = false;           ///< everybody will be told at the end

void Report(std::string_view what, std::string_view name) {
    Debug::Error(KOZDebug::Localization,
                 Text("You try to get the ", what, " [", name,
                      "] early. Resources are still being analyzed. Everything should be ready during the "
                      "transition from the initialization scene."));
}

/// Loads the table of one language, for the sake of the language that the game speaks.
void InitLanguageText(Language of, Language spoken) {
    const KOZSettingsData& settings = KOZSettings::Settings();
    if (settings.locale_text_format == TextFormat::none || (texts && textsOf == of)) return;

    auto install = [of, spoken](std::optional<LocalizationText> table) {
        if (spoken != loaded) return; // the player has chosen another one meanwhile
        if (!table) {
            Debug::Warning(KOZDebug::Localization,
                           Text("Text file for ", Engine::EnumName(of), " not found !"));
            if (of != Languages::GetMainLanguage()) InitLanguageText(Languages::GetMainLanguage(), spoken);
            return;
        }
        texts = std::move(table);
        textsOf = of;
        if (!isChanging) LocalizationManager::OnLanguageLoaded.Invoke(loaded);
    };
    std::make_shared<Localization::LoadableLangText>(settings.localized_text_path.PathResource(of),
                                                     settings.locale_text_format, install)
        ->LoadOnZeroScene();
}

} // namespace

void LocalizationManager::Init() {
    isReady = false;
    loaded = textsOf = Language::None;
    texts.reset();
    AwakeStatic::Done();
    if (KOZSettings::AllowedAssetBundles()) return;
    isReady = true;
    SetLanguage(Languages::DetectLanguage(true));
}

Language LocalizationManager::GetLanguage() {
    return loaded == Language::None ? Languages::DetectLanguage(false) : loaded;
}

void LocalizationManager::SetLanguage(Language language) {
    if (language == loaded) return;
    if (Languages::IsAvailable(language)) {
        loaded = language;
        isChanging = true;
        InitLanguageText(language, language);
        isChanging = false;
        Languages::SaveSetting(language);
    } else {
        Debug::Error(KOZDebug::Localization,
                     Text("Language are not available for project ", Engine::EnumName(language)));
    }
    if (loaded != Language::None) OnLanguageLoaded.Invoke(loaded);
}

std::string LocalizationManager::GetString(std::string_view key, const std::string& otherwise) {
    if (texts) return texts->Get(key, otherwise);
    if (KOZSettings::Settings().locale_text_format != TextFormat::none) Report("string", key);
    return otherwise;
}

Ref<Engine::SoundClip> LocalizationManager::GetSound(std::string_view name) {
    if (!isReady) {
        Report("AudioClip", name);
        return nullptr;
    }
    for (const std::string& folder : {Text("MultiLanguage/", Engine::EnumName(loaded)), Text("NonLanguage")})
        if (auto clip = Resources::Load<Engine::SoundClip>(Text(folder, '/', name))) return clip;
    Debug::Error(KOZDebug::Localization, Text("Sound [", name, "] not found!"));
    return nullptr;
}

} // namespace KOZ
