#pragma once

#include "framework/localization/LanguageTextKey.h"

namespace KOZ::Localization {

/// Like a LanguageTextKey, but its key is one of a few, and it shows "####" while there is no text for that.
class LanguageText : public LanguageTextKey {
public:
    enum class AliasNames { play_btn }; ///< the name is the key

    AliasNames alias = AliasNames::play_btn;

    FIELDS(alias)

private:
    std::string Translate(const std::string& authored) const override;
};

} // namespace KOZ::Localization
