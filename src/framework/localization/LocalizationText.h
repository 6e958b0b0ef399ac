#pragma once

#include "framework/KOZSettings.h"

namespace KOZ::Localization {

struct LocalTextData {
    std::string key, text;
    FIELDS(key, text)
};

/// All texts of one language.
struct LocalizationText {
    static constexpr auto empty = "####"; ///< is shown in place of a text that is missing

    std::vector<LocalTextData> data; ///< of two with the same key the first counts
    Languages::Language loaded_lang = Languages::Language::None;

    /// When there is none: `otherwise`, or, without that, `empty` and an error in the log.
    std::string Get(std::string_view key, const std::string& otherwise) const;

    /// None when `content` is no table of that format. A CSV table has all languages; `lang_key` names the
    /// column to take.
    static std::optional<LocalizationText> Parse(const std::string& content, TextFormat format,
                                                 const std::string& lang_key = "");

    FIELDS(data)
};

} // namespace KOZ::Localization
