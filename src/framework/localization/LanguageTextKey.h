#pragma once

#include "engine/ui/Label.h"

namespace KOZ::Localization {

/// Shows a text of the tables on its label, in the language that the game speaks. While there is none for the
/// key, the label keeps the text that it had in the scene.
class LanguageTextKey : public Component {
public:
    static constexpr bool onlyOne = true;
    using Needs = Engine::Companions<Engine::Label>;

    std::string text_key;

    void Refresh();

    void OnShown() override;
    void OnHidden() override;

    FIELDS(text_key)

private:
    /// `authored` is what the label showed in the scene.
    virtual std::string Translate(const std::string& authored) const;

    std::string defaultValue;
};

} // namespace KOZ::Localization
