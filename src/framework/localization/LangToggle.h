#pragma once

#include "engine/ui/Toggle.h"
#include "framework/localization/Languages.h"

namespace KOZ::Localization {

/// Chooses a language when it is switched on. Its object hides when the game does not offer that language.
class LangToggle : public Component {
public:
    Languages::Language lang = Languages::Language::None;

    void OnStarted() override;

    FIELDS(lang)

private:
    void OnValueChanged(bool isOn);
};

} // namespace KOZ::Localization
