#pragma once

#include "engine/sound/SoundClip.h"
#include "framework/SafeEvent.h"
#include "framework/localization/Languages.h"

namespace KOZ {

/// Texts and sounds in the language that the game speaks.
class LocalizationManager {
public:
    /// After the start, and whenever language or texts have changed: show texts anew, take sounds anew.
    static inline SafeEvent<Languages::Language> OnLanguageLoaded;

    static Languages::Language GetLanguage();
    static void SetLanguage(Languages::Language language);

    /// The text for a key; `otherwise`, or "####", when there is none.
    static std::string GetString(std::string_view key, const std::string& otherwise = "####");
    /// The sound of that name, whatever the case of its letters: in the language first, then among those that
    /// need none. None, with an error in the log, when there is no such sound.
    static Ref<Engine::SoundClip> GetSound(std::string_view name);

    /// Start-up: finds out which language to speak; sounds can be taken from then on.
    static void Init();
    /// Start-up: gets the texts, and tells everybody.
    static void LoadTexts();
};

} // namespace KOZ
