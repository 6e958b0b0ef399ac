/*
 * Holds the spoken language and its sounds, and reports to LocalizationManager once a language is
 * ready. InitLanguage drops the former language's sounds and ends in SetReadyLanguage, which saves
 * the choice and announces it. Sounds added by hand are kept in two maps; LocalizationResources
 * looks there first and then loads from the resources.
 */
#include "framework/localization/LocalizationStorage.h"

#include "framework/debug/KOZDebug.h"
#include "framework/localization/LocalizationManager.h"

namespace KOZ::Localization {

using Engine::SoundClip;

static std::string KeyOf(std::string_view name) {
    std::string key(name);
    // tolower is undefined for negative values, which a plain char may have; hence the cast.
    for (char& letter : key) letter = char(std::tolower(static_cast<unsigned char>(letter)));
    return key;
}

static Ref<SoundClip> FindIn(const std::map<std::string, Ref<SoundClip>>& sounds, std::string_view name) {
    const auto found = sounds.find(KeyOf(name));
    return found == sounds.end() ? nullptr : found->second;
}

Languages::Language LocalizationStorage::GetLoadedLang() const {
    return IsLanguageReady() ? loaded_lang : Languages::DetectLanguage(false);
}

Ref<SoundClip> LocalizationStorage::TryGetSoundLang(std::string_view name) const {
    return FindIn(language_sounds, name);
}

Ref<SoundClip> LocalizationStorage::TryGetSoundNonLang(std::string_view name) const {
    return FindIn(nonlanguage_sounds, name);
}

bool LocalizationStorage::AddSound(Ref<SoundClip> clip, bool multilanguage) {
    const std::string name = clip->Name();
    // The lookups are virtual, so in LocalizationResources a clip of the resource folders takes a
    // name as well.
    if (multilanguage ? TryGetSoundLang(name) : TryGetSoundNonLang(name)) return false;
    (multilanguage ? language_sounds : nonlanguage_sounds)[KeyOf(name)] = std::move(clip);
    return true;
}

void LocalizationStorage::SetReadyLanguage(Language language, bool save) {
    // Set before Announce, which reads it back through GetLanguage.
    loaded_lang = language;
    if (!IsLanguageReady()) return;
    if (save) Languages::SaveSetting(language);
    LocalizationManager::Announce();
}

// ---- what comes with the game ----

void LocalizationResources::InitLanguage(Language language) {
    if (language == loaded_lang) return;
    if (!Languages::IsAvailable(language)) {
        Debug::Error(KOZDebug::Localization,
                     Text("Language are not available for project ", Engine::EnumName(language)));
        // Not saved, so the remembered choice stays. Before any language is ready, this passes
        // None and tells nobody.
        return SetReadyLanguage(loaded_lang, false);
    }
    // Has to come before the announcement, on which listeners take their sounds anew; shared
    // sounds stay.
    language_sounds.clear();
    Debug::Log(KOZDebug::Localization, Text("Initialization resources for ", Engine::EnumName(language)));
    SetReadyLanguage(language, true);
}

Ref<SoundClip> LocalizationResources::TryGetSoundLang(std::string_view name) const {
    if (Ref<SoundClip> added = LocalizationStorage::TryGetSoundLang(name)) return added;
    return Resources::Load<SoundClip>(Text("MultiLanguage/", Engine::EnumName(loaded_lang), '/', name));
}

Ref<SoundClip> LocalizationResources::TryGetSoundNonLang(std::string_view name) const {
    if (Ref<SoundClip> added = LocalizationStorage::TryGetSoundNonLang(name)) return added;
    return Resources::Load<SoundClip>(Text("NonLanguage/", name));
}

} // namespace KOZ::Localization
