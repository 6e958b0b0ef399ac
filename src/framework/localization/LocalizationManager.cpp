/*
 * Joins the sounds of a storage with a table of texts and tells listeners when the language or the
 * texts change. Init chooses a language if the storage comes with the game, but Announce stays
 * silent until LoadTexts sets isStarted. From then on SetLanguage goes to the storage, which comes
 * back through Announce; that starts the loading of the texts and invokes OnLanguageLoaded. A
 * table that arrives later invokes it once more. Init clears the shared static state, so it has to
 * come before LoadTexts.
 */
#include "framework/localization/LocalizationManager.h"

#include "framework/AwakeStatic.h"
#include "framework/KOZSettings.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LoadableLangText.h"

namespace KOZ {

using Language = Languages::Language;
using Localization::LocalizationText;

static bool isStarted = false;  ///< texts can be asked for
static bool isChanging = false; ///< everybody will be told at the end

static void ReportEarly(std::string_view attempt, std::string_view name) {
    Debug::Error(KOZDebug::Localization,
                 Text("You try to ", attempt, " [", name,
                      "] early. Resources are still being analyzed. Everything should be ready during the "
                      "transition from the initialization scene."));
}

// ---- the language ----

void LocalizationManager::Init() {
    storage = nullptr;
    localization_text.reset();
    isStarted = false;
    AwakeStatic::Done();
    if (!KOZSettings::AllowedAssetBundles())
        Initialize(std::make_unique<Localization::LocalizationResources>());
}

void LocalizationManager::Initialize(std::unique_ptr<Localization::LocalizationStorage> from,
                                     Language target) {
    storage = std::move(from);
    // Needs the storage set above, or SetLanguage would only report an early call.
    SetLanguage(target == Language::None ? Languages::DetectLanguage(true) : target);
}

void LocalizationManager::LoadTexts() {
    AwakeStatic::Done();
    isStarted = true;
    Announce();
}

Language LocalizationManager::GetLanguage() {
    return storage ? storage->GetLoadedLang() : Languages::DetectLanguage(false);
}

void LocalizationManager::SetLanguage(Language language) {
    if (!storage) return ReportEarly("set the language", Engine::EnumName(language));
    storage->InitLanguage(language);
}

void LocalizationManager::Announce() {
    if (!isStarted || !storage || !storage->IsLanguageReady()) return;
    // A table that loads within the next call must not announce itself, since everybody is told
    // right after it; one that comes later finds this false and does.
    isChanging = true;
    InitLanguageText(GetLanguage());
    isChanging = false;
    OnLanguageLoaded.Invoke(GetLanguage());
}

// ---- texts ----

void LocalizationManager::InitLanguageText(Language language) {
    const KOZSettingsData& settings = KOZSettings::Settings();
    if (settings.locale_text_format == TextFormat::none || LoadedTextLang() == language) return;

    // The language being loaded and the one spoken differ when the main language stands in. If
    // Thai has no table and English is the main language, `language` becomes English, `spoken`
    // stays Thai, and listeners are told Thai.
    auto install = [language, spoken = GetLanguage()](std::optional<LocalizationText> table) {
        if (spoken != GetLanguage()) return; // the player has chosen another one meanwhile
        if (!table) {
            Debug::Warning(KOZDebug::Localization,
                           Text("Text file for ", Engine::EnumName(language), " not found !"));
            // Without this test a missing table of the main language would be asked for again
            // without end.
            if (language != Languages::GetMainLanguage()) InitLanguageText(Languages::GetMainLanguage());
            return;
        }
        localization_text = std::move(table);
        // Not among the FIELDS of the table, so it is filled in here; LoadedTextLang needs it to
        // tell which table is there.
        localization_text->loaded_lang = language;
        if (!isChanging) OnLanguageLoaded.Invoke(spoken);
    };
    std::make_shared<Localization::LoadableLangText>(settings.localized_text_path.PathResource(language),
                                                     settings.locale_text_format, install)
        ->LoadOnZeroScene();
}

Language LocalizationManager::LoadedTextLang() {
    return localization_text ? localization_text->loaded_lang : Language::None;
}

std::string LocalizationManager::GetString(std::string_view key, const std::string& otherwise) {
    // While another language is on its way, the former table goes on answering.
    if (localization_text) return localization_text->Get(key, otherwise);
    // Before LoadTexts, and in games without tables, the fallback is given without a report.
    if (isStarted && KOZSettings::Settings().locale_text_format != TextFormat::none)
        ReportEarly("get the string", key);
    return otherwise;
}

// ---- sounds ----

Ref<Engine::SoundClip> LocalizationManager::GetSound(std::string_view name) {
    if (!storage) {
        ReportEarly("get the AudioClip", name);
        return nullptr;
    }
    if (auto spoken = storage->TryGetSoundLang(name)) return spoken;
    if (auto shared = storage->TryGetSoundNonLang(name)) return shared;
    Debug::Error(KOZDebug::Localization, Text("Sound [", name, "] not found!"));
    return nullptr;
}

void LocalizationManager::AddSound(Ref<Engine::SoundClip> clip, bool multilanguage) {
    if (!clip) return Debug::Error(KOZDebug::Localization, "You try to add the NULL AudioClip");
    if (!storage) return ReportEarly("add the AudioClip", clip->Name());
    // A name is taken only within its own group, so a spoken and a shared sound may have the same
    // one.
    if (!storage->AddSound(clip, multilanguage))
        Debug::Exception(KOZDebug::Localization, Text("Can't add sound [", clip->Name(), ']'),
                         std::make_exception_ptr(std::invalid_argument("the name is taken")));
}

} // namespace KOZ
