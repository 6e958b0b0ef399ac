#pragma once

#include "engine/sound/SoundClip.h"
#include "framework/localization/Languages.h"

namespace KOZ::Localization {

/// Keeps the language that the game speaks, its sounds, and those that all languages share. Names of sounds
/// may be in any case of letters. The game asks it through the LocalizationManager.
class LocalizationStorage {
public:
    using Language = Languages::Language;

    virtual ~LocalizationStorage() = default;

    /// Gets that language's sounds in place of the former ones, then calls `SetReadyLanguage`.
    virtual void InitLanguage(Language language) = 0;
    /// The device's while none is ready.
    Language GetLoadedLang() const;
    bool IsLanguageReady() const { return loaded_lang != Language::None; }

    /// None when there is no such sound.
    virtual Ref<Engine::SoundClip> TryGetSoundLang(std::string_view name) const;
    virtual Ref<Engine::SoundClip> TryGetSoundNonLang(std::string_view name) const;
    /// To the language's sounds, or to the shared ones. False when the name is taken there.
    bool AddSound(Ref<Engine::SoundClip> clip, bool multilanguage);

protected:
    /// Begins to load its texts and tells everybody. `save`: the next start speaks it too.
    void SetReadyLanguage(Language language, bool save);

    std::map<std::string, Ref<Engine::SoundClip>> language_sounds, nonlanguage_sounds; ///< by small letters
    Language loaded_lang = Language::None;
};

/// The sounds that come with the game; each is taken from its folder when it is asked for.
class LocalizationResources : public LocalizationStorage {
public:
    /// One that the game does not offer is refused; everybody is then told of the old one again.
    void InitLanguage(Language language) override;
    Ref<Engine::SoundClip> TryGetSoundLang(std::string_view name) const override;
    Ref<Engine::SoundClip> TryGetSoundNonLang(std::string_view name) const override;
};

} // namespace KOZ::Localization
