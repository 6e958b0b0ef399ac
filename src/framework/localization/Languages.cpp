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

constexpr auto savedKey = "CurrentLanguage";

// What devices report beside the numbers of the languages.
constexpr int simplifiedChinese = 40, traditionalChinese = 41, notKnown = 42;

static const std::vector<Language>& Offered() { return KOZ::KOZSettings::Settings().available_languages; }

Language Languages::GetLanguage() { return KOZ::LocalizationManager::GetLanguage(); }

void Languages::SetLanguage(Language language) {
    Debug::Log(KOZDebug::Localization, Text("SetLanguage: ", Engine::EnumName(language)));
    KOZ::LocalizationManager::SetLanguage(language);
}

bool Languages::IsAvailable(Language language) {
    return std::find(Offered().begin(), Offered().end(), language) != Offered().end();
}

Language Languages::GetNextLanguage() {
    const auto now = std::find(Offered().begin(), Offered().end(), GetLanguage());
    if (now == Offered().end()) return GetLanguage();
    return now + 1 == Offered().end() ? Offered().front() : now[1];
}

Language Languages::GetMainLanguage() {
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
        const auto name = std::get<std::string>(own.Call("getDisplayLanguage", {english}));
        return KOZ::Utils::ToEnum(name, Language::English);
    } catch (...) {
        Debug::Exception(KOZDebug::Localization, "The device's language could not be read");
        return Language::English;
    }
}

static Language GetSystemLanguage() {
    const int number = Device::About().language;
    if (number == simplifiedChinese || number == traditionalChinese) return Language::Chinese;
    if (number == notKnown && Device::About().platform == Device::Platform::Android) return AskJava();
    return Language(number) == Language::Catalan ? Language::Spanish : Language(number);
}

/// Many who speak these know Russian.
static Language GetOverrideLanguage(Language language) {
    constexpr Language near[] = {Language::Belarusian, Language::Latvian, Language::Lithuanian,
                                 Language::Ukrainian};
    return std::find(std::begin(near), std::end(near), language) == std::end(near) ? language
                                                                                   : Language::Russian;
}

Language Languages::DetectLanguage(bool onlyAvailable) {
    const Language saved = Language(Engine::Preferences::GetInt(savedKey));
    if (saved != Language::None && IsAvailable(saved)) return saved;

    const Language device = GetSystemLanguage();
    Debug::Log(KOZDebug::Localization, Text("Device language is ", Engine::EnumName(device)));
    if (!onlyAvailable || IsAvailable(device)) return device;
    const Language near = GetOverrideLanguage(device);
    return IsAvailable(near) ? near : GetMainLanguage();
}
