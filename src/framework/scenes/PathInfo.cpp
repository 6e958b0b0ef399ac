#include "framework/scenes/PathInfo.h"

#include "framework/KOZSettings.h"

namespace KOZ {

constexpr auto commonStorage = "main"; // as a prefix: what the settings say

static std::string LastTwoParts(const std::string& path) {
    size_t last = path.rfind('/');
    size_t before = last == path.npos || last == 0 ? path.npos : path.rfind('/', last - 1);
    return before == path.npos ? path : path.substr(before + 1);
}

static bool ComesWithGame(Languages::Language language) {
    const auto& local = KOZSettings::Settings().localized_local_storage;
    return std::find(local.begin(), local.end(), language) != local.end();
}

std::string PathInfo::PathResource(Language language) const {
    std::string path = prefix == commonStorage ? KOZSettings::Settings().global_bundle_storage_path : prefix;
    if (ComesWithGame(language)) path = LastTwoParts(path);
    if (language != Language::None)
        for (char letter : Engine::EnumName(language)) path += char(std::tolower(letter));
    return path + postfix;
}

bool PathInfo::IsHttps(Language language) const { return PathResource(language).starts_with("https://"); }

} // namespace KOZ
