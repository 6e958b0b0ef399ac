/*
 * Decides which language the game should speak and answers questions about the offered ones. The
 * present language is not kept here: getting and setting go to LocalizationManager, which itself
 * comes back to DetectLanguage while no language is ready. Detection reads the saved choice first,
 * then the device's number, which on Android may need a question to Java, and at last falls back
 * to a related language or the main one. What is offered is read from the settings at each call.
 */
#include "framework/localization/Languages.h"

#include "engine/device/Device.h"
#include "engine/device/Java.h"
#include "engine/device/Preferences.h"
#include "framework/KOZSettings.h"
#include "framework/Utils.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LocalizationManager.h"
#include "framework/services/NextFrameCall.h"

using KOZ::Debug;
using KOZ::KOZDebug;
using Language = Languages::Language;
namespace Device = Engine::Device;
namespace Java = Engine::Java;

constexpr int highestNumber = 255; // no language has a higher one
constexpr auto savedKey = "CurrentLanguage";

// What devices report beside the numbers of the languages.
constexpr int simplifiedChinese = 40, traditionalChinese = 41, notKnown = 42;

static const std::vector<Language>& Offered() { return KOZ::KOZSettings::Settings().available_languages; }

Language Languages::GetLanguage() { return KOZ::LocalizationManager::GetLanguage(); }

void Languages::SetLanguage(Language language) {
    Debug::Log(KOZDebug::Localization, Text("SetLanguage: ", Engine::EnumName(language)));
    KOZ::LocalizationManager::SetLanguage(language);
}

KOZ::SafeEvent<Language>& Languages::OnLangChange = KOZ::LocalizationManager::OnLanguageLoaded;

void Languages::SetLanguageByName(std::string_view name) {
    for (Language language : Offered())
        if (Engine::EnumName(language) == name) return SetLanguage(language);
}

std::string Languages::GetLanguageName() { return Text(Engine::EnumName(GetLanguage())); }

int Languages::IndexOfLocalStorage(Language language) {
    const std::vector<Language>& local = KOZ::KOZSettings::Settings().localized_local_storage;
    const auto found = std::ranges::find(local, language);
    // None gives -1 even if the list holds it. With {English, Russian} in the list, Russian gives
    // 1.
    return language == Language::None || found == local.end() ? -1 : int(found - local.begin());
}

bool Languages::IsAvailable(Language language) {
    return std::find(Offered().begin(), Offered().end(), language) != Offered().end();
}

Language Languages::GetNextLanguage() {
    const auto now = std::find(Offered().begin(), Offered().end(), GetLanguage());
    // Covers an empty list too, so that the line below has an element to stand on. Of {English,
    // Russian, Thai}, Russian leads to Thai and Thai to English.
    if (now == Offered().end()) return GetLanguage();
    return now + 1 == Offered().end() ? Offered().front() : now[1];
}

Language Languages::GetMainLanguage() {
    // Emptiness is tested first, since front() needs an element.
    return Offered().empty() || IsAvailable(Language::English) ? Language::English : Offered().front();
}

void Languages::SaveSetting(Language language) {
    Engine::Preferences::SetInt(savedKey, int(language));
    KOZ::NextFrameCall::SavePrefs();
}

const char* Languages::Choose(const char* english, const char* russian) {
    return GetLanguage() == Language::Russian ? russian : english;
}

// ---- the device's language ----

/// Phones know more languages than their numbers tell; Java knows this one's English name.
static Language AskJava() {
    try {
        const Java::Object locale = Java::FindClass("java/util/Locale");
        const Java::Value english = locale.Field("US");
        const auto own = std::get<Java::Object>(locale.Call("getDefault"));
        // Asked for in the US locale because the name is matched with the enum's: a Russian phone
        // would otherwise answer in Cyrillic letters.
        const auto name = std::get<std::string>(own.Call("getDisplayLanguage", {english}));
        return KOZ::Utils::ToEnum(name, Language::English);
    } catch (...) {
        Debug::Exception(KOZDebug::Localization, "The device's language could not be read");
        return Language::English;
    }
}

static Language GetOSLanguage() {
    const int number = Device::About().language;
    if (number == notKnown && Device::About().platform == Device::Platform::Android) return AskJava();
    return Languages::FinlterNotSupported(Language(number));
}

static bool IsOneOf(Language language, std::initializer_list<Language> some) {
    return std::ranges::count(some, language) > 0;
}

Language Languages::GetSystemLanguage() {
    const Language device = GetOSLanguage();
    Debug::Log(KOZDebug::Localization, Text("Device language is ", Engine::EnumName(device)));
    return device;
}

bool Languages::IsMuslim() {
    using enum Language;
    return IsOneOf(GetOSLanguage(), {Arabic, Indonesian, Turkish, Kazakh});
}

Language Languages::GetOverrideLanguage(Language language) {
    using enum Language;
    return IsOneOf(language, {Belarusian, Latvian, Lithuanian, Ukrainian}) ? Russian : language;
}

Language Languages::FinlterNotSupported(Language language) {
    // Compared as numbers because 40 and 41 lie in the gap between Vietnamese, 39, and Hindi, 50,
    // and have no names in the enum.
    if (int(language) == simplifiedChinese || int(language) == traditionalChinese) return Language::Chinese;
    return language == Language::Catalan ? Language::Spanish : language;
}

// Must not ask GetLanguage, which calls this while no language is ready; the two would call each
// other without end.
Language Languages::DetectLanguage(bool onlyAvailable) {
    const Language saved =
        Language(Engine::Preferences::GetIntWithin(savedKey, 0, highestNumber).value_or(0));
    // A saved language that is no longer offered is passed over, even when `onlyAvailable` is
    // false.
    if (saved != Language::None && IsAvailable(saved)) return saved;

    const Language device = GetSystemLanguage();
    if (!onlyAvailable || IsAvailable(device)) return device;
    const Language near = GetOverrideLanguage(device);
    // With English and Russian offered, a Ukrainian device gets Russian and a French one English.
    return IsAvailable(near) ? near : GetMainLanguage();
}
