#include "framework/spare/store/AccountInfo.h"

#include "framework/KOZSettings.h"
#include "framework/store/StorePage.h"

namespace KOZ::AppStore {

using Engine::Device::Platform;

/// Bytes at both ends of a page, which name other makers' games too.
struct Margins {
    size_t head, foot;
};
constexpr Margins androidMargins{190'000, 20'000}, iosMargins{15'000, 85'000};

static StorePage Middle(std::string_view page, Margins margins) {
    const size_t both = margins.head + margins.foot;
    return StorePage(page.size() > both ? page.substr(margins.head, page.size() - both) : "");
}

static std::string FirstGame(std::string_view text, Platform platform) {
    if (platform == Platform::Android) {
        StorePage page = Middle(text, androidMargins);
        return page.Pass({"<a href=\"/store/apps/details?id="}) ? page.UpTo("\"") : "";
    }
    StorePage page = Middle(text, iosMargins);
    const std::string gamePages = KOZSettings::Settings().ios_store_host + "/us/app/";
    return page.Pass({gamePages, "&quot;targetId&quot;:&quot;"}) ? page.UpTo("&quot;") : "";
}

static std::optional<std::string> Read(const Engine::WebRequest& answer, Platform platform) {
    if (!answer.Error().empty()) {
        Log::Warning(Text("Load Account page error:", answer.Error()));
        return std::nullopt;
    }
    const std::string game = FirstGame(answer.Body(), platform);
    if (!game.empty()) return game;
    Log::Warning("Load Account page error: the answer is no page with a maker's games");
    return std::nullopt;
}

void AccountInfo::LoadMostImportantApp(const std::string& accountID) {
    const KOZSettingsData& settings = KOZSettings::Settings();
    const std::string url = platform == Platform::Android
                                ? Text(settings.android_store_host, '/', accountID, "&hl=en")
                                : Text(settings.ios_store_host, "/us/developer/id", accountID);
    operation =
        StorePage::Request(url, [platform = platform, result = result](const Engine::WebRequest& answer) {
            result(Read(answer, platform));
        });
}

} // namespace KOZ::AppStore
