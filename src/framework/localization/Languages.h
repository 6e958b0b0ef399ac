#pragma once

#include "framework/SafeEvent.h"

/// The languages, which of them the game offers, and which one it speaks.
class Languages {
public:
    /// Numbered as devices number theirs. The names stand in folders, texts and pictures.
    enum class Language : std::int32_t {
        None,
        Arabic,
        Basque,
        Belarusian,
        Bulgarian,
        Catalan,
        Chinese,
        Czech,
        Danish,
        Dutch,
        English,
        Estonian,
        Faroese,
        Finnish,
        French,
        German,
        Greek,
        Hebrew,
        Hungarian,
        Icelandic,
        Indonesian,
        Italian,
        Japanese,
        Korean,
        Latvian,
        Lithuanian,
        Norwegian,
        Polish,
        Portuguese,
        Romanian,
        Russian,
        SerboCroatian,
        Slovak,
        Slovenian,
        Spanish,
        Swedish,
        Thai,
        Turkish,
        Ukrainian,
        Vietnamese,
        Hindi = 50,
        Filipino,
        Kazakh,
        Taiwanese,
    };

    static Language GetLanguage();
    /// Remembered for the next start. One that the game does not offer is refused.
    static void SetLanguage(Language language);
    /// By its name as it is written above; nothing happens for any but those that the game offers.
    static void SetLanguageByName(std::string_view name);
    static std::string GetLanguageName();
    /// `LocalizationManager::OnLanguageLoaded` by another name.
    static KOZ::SafeEvent<Language>& OnLangChange;

    static bool IsAvailable(Language language);
    /// The next one that the game offers; after the last, the first.
    static Language GetNextLanguage();
    /// What the game speaks when nothing better fits: English if it is offered, else the first one.
    static Language GetMainLanguage();

    /// Its place among those whose texts come with the game while others are downloaded; else -1.
    static int IndexOfLocalStorage(Language language);
    static bool IsLocalStorage(Language language) { return IndexOfLocalStorage(language) >= 0; }

    /// The device's, offered or not.
    static Language GetSystemLanguage();
    /// Whether the device's language is mostly spoken in Muslim countries.
    static bool IsMuslim();
    /// Russian for languages whose speakers often know it; others stay.
    static Language GetOverrideLanguage(Language language);
    /// Spanish for Catalan, Chinese for both of its scripts; others stay.
    static Language FinlterNotSupported(Language language);

    /// The one that was chosen before, else the device's.
    /// `onlyAvailable`: when that is not offered, the one its speakers are most likely to know.
    static Language DetectLanguage(bool onlyAvailable);
    static void SaveSetting(Language language);

    /// For what may have to be said before any table of texts is there.
    static const char* Choose(const char* english, const char* russian);
};
