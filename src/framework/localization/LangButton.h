#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "framework/localization/Languages.h"

namespace KOZ::Localization {

/// Shows the language that the game speaks: its picture, and its name in that language. Can make a switch for
/// each language.
class LangButton : public Component {
public:
    using Language = Languages::Language;

    std::vector<Ref<Engine::Sprite>> lang_array; ///< each is named after its language
    Ref<Object> parentSettings;                  ///< hidden when there is nothing to choose
    Ref<Transform> toggles_parrent;
    Ref<Object> toggle_template; ///< a toggle with a LangToggle
    Ref<Engine::Label> language_text;

    void SetSprite(Language language);
    /// None, with an error in the log, when there is no picture for it.
    Ref<Engine::Sprite> GetLangSprite(Language language);
    Ref<Engine::Image> GetButtonImage() const { return Get<Engine::Image>(); }
    /// Makes the switches below `toggles_parrent` anew, one for each language that has a picture.
    void SpawnToggles();
    /// "Язык: Русский"
    static std::string GetLangText(Language language);

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

    FIELDS(lang_array, parentSettings, toggles_parrent, toggle_template, language_text)

private:
    using Icon = std::pair<Language, Ref<Engine::Sprite>>;
    /// In the order of `lang_array`; of two pictures for one language the later counts.
    const std::vector<Icon>& Icons();

    std::optional<std::vector<Icon>> lang_icons;
};

} // namespace KOZ::Localization
