#include "framework/localization/LocalizationManager.h"

#include "framework/AwakeStatic.h"
#include "framework/KOZSettings.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LoadableLangText.h"

namespace KOZ {

using Language = Languages::Language;
using Localization::LocalizationText;

namespace {

Language loaded = Language::None;
std::optional<LocalizationText> texts;
Language textsOf = Language::None; ///< another one than `loaded` while its texts are on their way or missing
bool isStarted = false;            ///< texts can be asked for
bool isChanging = false;           ///< everybody will be told at the end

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

/// Tells everybody, once the texts are there too if that takes no time.
void Announce() {
    if (loaded == Language::None) return;
    isChanging = true;
    InitLanguageText(loaded, loaded);
    isChanging = false;
    LocalizationManager::OnLanguageLoaded.Invoke(loaded);
}

} // namespace

void LocalizationManager::Init() {
    loaded = textsOf = Language::None;
    texts.reset();
    isStarted = false;
    AwakeStatic::Done();
    SetLanguage(Languages::DetectLanguage(true));
}

void LocalizationManager::LoadTexts() {
    AwakeStatic::Done();
    isStarted = true;
    Announce();
}

Language LocalizationManager::GetLanguage() {
    return loaded == Language::None ? Languages::DetectLanguage(false) : loaded;
}

void LocalizationManager::SetLanguage(Language language) {
    if (language == loaded) return;
    if (Languages::IsAvailable(language)) {
        loaded = language;
        Languages::SaveSetting(language);
    } else {
        Debug::Error(KOZDebug::Localization,
                     Text("Language are not available for project ", Engine::EnumName(language)));
    }
    if (isStarted) Announce();
}

std::string LocalizationManager::GetString(std::string_view key, const std::string& otherwise) {
    if (texts) return texts->Get(key, otherwise);
    if (isStarted && KOZSettings::Settings().locale_text_format != TextFormat::none)
        Debug::Error(
            KOZDebug::Localization,
            Text("You try to get the string [", key,
                 "] early. Resources are still being analyzed. Everything should be ready during the "
                 "transition from the initialization scene."));
    return otherwise;
}

Ref<Engine::SoundClip> LocalizationManager::GetSound(std::string_view name) {
    for (const std::string& folder : {Text("MultiLanguage/", Engine::EnumName(loaded)), Text("NonLanguage")})
        if (auto clip = Resources::Load<Engine::SoundClip>(Text(folder, '/', name))) return clip;
    Debug::Error(KOZDebug::Localization, Text("Sound [", name, "] not found!"));
    return nullptr;
}

} // namespace KOZ
