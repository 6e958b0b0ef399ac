#pragma once

#include "framework/localization/Languages.h"

namespace KOZ {

/// Where a kind of resource lies: what stands before and after the part that changes, such as the language. A
/// prefix may be a folder of the game's resources, an address on the web, or "main" for the common storage of
/// the settings.
class PathInfo {
public:
    using Language = Languages::Language;

    std::string prefix, postfix;

    /// "LanguageText/Textrussian". What lies on the web keeps its address, except for languages whose texts
    /// come with the game.
    std::string PathResource(Language language = Language::None) const;
    /// Whether it has to be downloaded.
    bool IsHttps(Language language = Language::None) const;

    bool operator==(const PathInfo&) const = default;
    FIELDS(prefix, postfix)
};

} // namespace KOZ
