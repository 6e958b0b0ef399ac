/*
 * Keeps a button's picture and text in step with the loaded language, and can fill a parent object
 * with one toggle per language. Both uses draw on the same list of icons, built at first need by
 * reading a language from each sprite's name. While shown, the button listens for loaded
 * languages; OnShown and OnHidden must stay a pair.
 */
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

// Searched from start to end, so the order has no meaning. A language without an entry gets the
// English form, such as "Language: " and its enum name.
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
    // With one language or none there is nothing to choose.
    if (KOZSettings::Settings().available_languages.size() <= 1 && parentSettings)
        parentSettings->SetActive(false);
}

void LangButton::OnShown() {
    // The event reports later changes only, so the current language is shown first.
    SetSprite(Languages::GetLanguage());
    LocalizationManager::OnLanguageLoaded.Add(this, &LangButton::SetSprite);
}

void LangButton::OnHidden() { LocalizationManager::OnLanguageLoaded.Remove(this, &LangButton::SetSprite); }

const std::vector<LangButton::Icon>& LangButton::Icons() {
    // Built once and then kept: changes to `lang_array` after the first call have no effect.
    if (lang_icons) return *lang_icons;
    std::vector<Icon>& icons = lang_icons.emplace();
    for (const Ref<Engine::Sprite>& picture : lang_array) {
        if (!picture) continue;
        // None stands for a name that is no language; such a picture is reported and left out.
        const Language language = Utils::ToEnum(picture->Name(), Language::None);
        if (language == Language::None)
            Debug::Error(KOZDebug::Localization,
                         Text("Icon Key should be language name, but is: ", picture->Name()));
        else if (const auto earlier = std::ranges::find(icons, language, &Icon::first);
                 earlier != icons.end())
            earlier->second = picture;
        else
            icons.emplace_back(language, picture);
    }
    return icons;
}

Ref<Engine::Sprite> LangButton::GetLangSprite(Language language) {
    for (const auto& [of, picture] : Icons())
        if (of == language) return picture;
    Debug::Error(KOZDebug::Localization,
                 Text("Language icon not found for name: ", Engine::EnumName(language)));
    return nullptr;
}

void LangButton::SetSprite(Language language) {
    // Without a picture the button keeps the one it had, while the text still changes.
    if (const auto picture = GetLangSprite(language)) GetButtonImage()->SetSprite(picture);
    if (language_text) language_text->text = GetLangText(language);
}

void LangButton::SpawnToggles() {
    if (!toggles_parrent || !toggle_template) return;
    // Walks a copy of the child list, as destroying a child may change the list itself. Destroying
    // at once means that old toggles are gone before new ones join the group.
    for (Object* old : std::vector(toggles_parrent->object->Children())) Engine::DestroyNow(old);
    for (const auto& [language, picture] : Icons()) {
        const Ref<Object> made = Copy(*toggle_template, toggles_parrent->object);
        made->name = Engine::EnumName(language);
        const Ref<Engine::Toggle> toggle = made->Get<Engine::Toggle>();
        // A copy without a toggle stays below the parent, but gets no picture, language or group.
        // The image and the LangToggle are optional.
        if (!toggle) continue;
        if (const Ref<Engine::Image> image = made->Get<Engine::Image>()) image->SetSprite(picture);
        if (const Ref<LangToggle> choice = made->Get<LangToggle>()) choice->lang = language;
        // Sharing the parent's group ties the toggles together as one choice.
        toggle->SetGroup(toggles_parrent->object->Get<Engine::ToggleGroup>());
    }
}

} // namespace KOZ
