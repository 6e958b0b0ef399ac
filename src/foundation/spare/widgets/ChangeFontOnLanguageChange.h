#pragma once

#include "framework/localization/Languages.h"

namespace Game::Scripts::Common {

/// Sets the `Label` of its object in the cut of the game's font that suits the language.
///
///     "ChangeFontOnLanguageChange": {
///         "Default": { "Font": "Bold" }, "LanguageFontMapping": [{ "Language": "Russian", "Font": "Regular"
///         }]
///     }
class ChangeFontOnLanguageChange : public Component {
public:
    enum class Face : std::int32_t { None, Regular, Bold };
    struct LanguageFontMap {
        Languages::Language Language{};
        Face Font = Face::None;

        FIELDS(Language, Font)
    };

    LanguageFontMap Default; ///< for languages that are not listed, or listed without a font
    std::vector<LanguageFontMap> LanguageFontMapping;

    void UpdateFont(Languages::Language language);

    FIELDS(Default, LanguageFontMapping)

protected:
    void OnCreated() override;
    void OnShown() override;
};

} // namespace Game::Scripts::Common
