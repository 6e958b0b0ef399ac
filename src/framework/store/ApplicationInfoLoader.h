#pragma once

#include "framework/localization/Languages.h"
#include "framework/store/ApplicationInfo.h"
#include "framework/store/StorePage.h"

namespace KOZ::AppStore {

/// Asks a shop what it says about a game: on Android by reading the game's page, elsewhere from the look-up
/// service. It is held by a `shared_ptr`, and lives at least until it has answered.
class ApplicationInfoLoader : public std::enable_shared_from_this<ApplicationInfoLoader> {
public:
    using Language = Languages::Language;
    using Platform = Engine::Device::Platform;

    ApplicationInfoLoader(Platform platform, ApplicationInfo::Result callback)
        : onLoaded{std::move(callback)}, platform(platform) {}

    /// Are called in this order, once.
    std::vector<ApplicationInfo::Result> onLoaded;
    /// What is known beforehand; an Android page adds to it.
    ApplicationInfo info;

    const Engine::WebRequest* LoadAppInfo(const std::string& url);
    /// None unless it is under way.
    const Engine::WebRequest* Operation() const { return operation ? &*operation : nullptr; }
    /// Nobody is called.
    void Abort() { operation.reset(); }

    // ---- addresses, at the hosts of the settings ----

    static std::string GetAndroidAppInfoURL(const std::string& appId, Language language);
    static std::string GetiOSAppInfoURL(const std::string& appId, Language language);
    static std::string GetiOSAppInfoURLByiTunesId(const std::string& id, Language language);
    /// Android's shop goes by the language, the other one by a country that speaks it.
    static const char* GetLanguageISO2(Language language, Platform platform);

    // ---- answers; none, with a line in the log, for what is no such answer ----

    std::optional<ApplicationInfo> ParseAndroidPage(std::string_view page) const;
    static std::optional<ApplicationInfo> ParseiOSPage(std::string_view page);

private:
    void OnAppPageLoaded(const Engine::WebRequest& answer);
    std::optional<ApplicationInfo> Read(const Engine::WebRequest& answer) const;

    Platform platform;
    std::optional<Engine::WebRequest> operation;
};

} // namespace KOZ::AppStore
