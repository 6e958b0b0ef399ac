#pragma once

#include "framework/SafeEvent.h"
#include "framework/localization/LocalizationStorage.h"
#include "framework/localization/LocalizationText.h"

namespace KOZ {

/// Texts and sounds in the language that the game speaks.
class LocalizationManager {
public:
    using Language = Languages::Language;

    /// After the start, and whenever language or texts have changed: show texts anew, take sounds anew.
    static inline SafeEvent<Language> OnLanguageLoaded;

    static Language GetLanguage();
    static void SetLanguage(Language language);

    // ---- texts ----

    /// The text for a key; `otherwise`, or "####", when there is none.
    static std::string GetString(std::string_view key, const std::string& otherwise = "####");
    /// None until a table has been loaded.
    static inline std::optional<Localization::LocalizationText> localization_text;
    /// Another one than the game speaks while that one's texts are on their way, or missing.
    static Language LoadedTextLang();
    /// Loads the table of that language, or else the main language's.
    static void InitLanguageText(Language language);

    // ---- sounds ----

    /// The sound of that name, whatever the case of its letters: in the language first, then among those that
    /// need none. None, with an error in the log, when there is no such sound.
    static Ref<Engine::SoundClip> GetSound(std::string_view name);
    /// Makes one known by its name. `multilanguage`: only until the language changes. A name that is taken is
    /// refused.
    static void AddSound(Ref<Engine::SoundClip> clip, bool multilanguage);

    // ---- the start ----

    /// None when the settings say that content is downloaded: then there are neither texts nor sounds until
    /// somebody calls `Initialize`.
    static inline std::unique_ptr<Localization::LocalizationStorage> storage;
    /// Speaks `target` from that storage; none: the language that fits best.
    static void Initialize(std::unique_ptr<Localization::LocalizationStorage> from,
                           Language target = Language::None);

    /// Start-up: finds out which language to speak; sounds can be taken from then on.
    static void Init();
    /// Start-up: gets the texts, and tells everybody.
    static void LoadTexts();

private:
    friend class Localization::LocalizationStorage;
    /// Tells everybody, once the texts are there too if that takes no time.
    static void Announce();
};

} // namespace KOZ
