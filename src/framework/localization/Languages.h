#pragma once

#include "engine/Engine.h"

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
    static bool IsAvailable(Language language);
    /// The next one that the game offers; after the last, the first.
    static Language GetNextLanguage();
    /// What the game speaks when nothing better fits: English if it is offered, else the first one.
    static Language GetMainLanguage();

    /// The one that was chosen before, else the device's.
    /// `onlyAvailable`: when that is not offered, the one its speakers are most likely to know.
    static Language DetectLanguage(bool onlyAvailable);
    static void SaveSetting(Language language);

    /// For what may have to be said before any table of texts is there.
    static const char* Choose(const char* english, const char* russian);
};
