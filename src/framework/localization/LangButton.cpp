#include "framework/localization/LangButton.h"

#include "framework/KOZSettings.h"
#include "framework/Utils.h"
#include "framework/debug/KOZDebug.h"
#include "framework/localization/LangToggle.h"
#include "framework/localization/LocalizationManager.h"

namespace KOZ {

using Localization::LangButton;
using Localization::LangToggle;
COMPONENT(LangButton, Component, SpawnToggles)

using Language = Languages::Language;

constexpr std::pair<Language, std::string_view> labels[] = {
    {Language::Belarusian, "Мова: Беларуская"},
    {Language::Catalan, "Idioma: català"},
    {Language::Chinese, "语言中文"},
    {Language::Czech, "Jazyk: čeština"},
    {Language::Danish, "Sprog: dansk"},
    {Language::Dutch, "Taal: Nederlands"},
    {Language::Finnish, "Suomalainen"},
    {Language::French, "Langue: Française"},
    {Language::German, "Sprache: Deutsche"},
    {Language::Greek, "ελληνική γλώσσα"},
    {Language::Indonesian, "Bahasa: Indonesia"},
    {Language::Italian, "lingua italiana"},
    {Language::Japanese, "日本語"},
    {Language::Korean, "언어 한국어"},
    {Language::Norwegian, "Norsk språk"},
    {Language::Polish, "Język: Polski"},
    {Language::Portuguese, "Idioma: Portugues"},
    {Language::Romanian, "limba română"},
    {Language::Russian, "Язык: Русский"},
    {Language::Spanish, "Lengua: Española"},
    {Language::Turkish, "Dil Türkçe"},
    {Language::Ukrainian, "Мова: Українська"},
    {Language::Vietnamese, "Tiếng việt"},
    {Language::Hindi, "भाषा हिंदी"},
};

std::string LangButton::GetLangText(Language language) {
    for (const auto& [of, label] : labels)
        if (of == language) return std::string(label);
    return Text("Language: ", Engine::EnumName(language));
}

void LangButton::OnCreated() {
    if (KOZSettings::Settings().available_languages.size() <= 1 && parentSettings)
        parentSettings->SetActive(false);
}

void LangButton::OnShown() {
    SetSprite(Languages::GetLanguage());
    LocalizationManager::OnLanguageLoaded.Add(this, &LangButton::SetSprite);
}

void LangButton::OnHidden() { LocalizationManager::OnLanguageLoaded.Remove(this, &LangButton::SetSprite); }

static Language LanguageOf(const Engine::Sprite& picture) {
    const Language language = Utils::ToEnum(picture.Name(), Language::None);
    if (language == Language::None)
        Debug::Error(KOZDebug::Localization,
                     Text("Icon Key should be language name, but is: ", picture.Name()));
    return language;
}

Ref<Engine::Sprite> LangButton::GetLangSprite(Language language) const {
    for (const Ref<Engine::Sprite>& picture : lang_array)
        if (picture && LanguageOf(*picture) == language) return picture;
    Debug::Error(KOZDebug::Localization,
                 Text("Language icon not found for name: ", Engine::EnumName(language)));
    return nullptr;
}

void LangButton::SetSprite(Language language) {
    if (const auto picture = GetLangSprite(language)) Get<Engine::Image>()->SetSprite(picture);
    if (language_text) language_text->text = GetLangText(language);
}

void LangButton::SpawnToggles() {
    if (!toggles_parrent || !toggle_template) return;
    for (Object* old : std::vector(toggles_parrent->object->Children())) Engine::DestroyNow(old);
    for (const Ref<Engine::Sprite>& picture : lang_array) {
        const Language language = picture ? LanguageOf(*picture) : Language::None;
        if (language == Language::None) continue;
        const Ref<Object> made = Copy(*toggle_template, toggles_parrent->object);
        made->name = Engine::EnumName(language);
        made->Get<Engine::Image>()->SetSprite(picture);
        made->Get<LangToggle>()->lang = language;
        made->Get<Engine::Toggle>()->SetGroup(toggles_parrent->object->Get<Engine::ToggleGroup>());
    }
}

} // namespace KOZ
