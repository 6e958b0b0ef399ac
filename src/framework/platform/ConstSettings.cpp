#include "framework/platform/ConstSettings.h"

#include "engine/device/Files.h"
#include "framework/store/ApplicationInfo.h"

#include <charconv>

namespace KOZ {

using Engine::Device::Platform;

constexpr auto androidPage = "market://details?id=";
constexpr auto iosPage = "https://apps.apple.com/app/id";
constexpr auto iosLinkPrefix = "https://app", iosLinkHost = ".fourclubs.example/"; // around the alias
constexpr auto ownSource = "OpenSelf", ownMedium = "koz_referral"; // who sent the player to the shop
constexpr auto cacheIconsFolder = "KOZPromo";

std::string ConstSettings::GetApplicationAlias() {
    return GetApplicationAlias(Engine::Device::About().platform);
}

std::string ConstSettings::GetApplicationAlias(Platform platform) {
    const std::string& identifier = Engine::Device::About().applicationId;
    if (platform != Platform::IOS) return identifier;
    const auto info = AppStore::ApplicationInfo::GetCurrent();
    return info && info->bundleId == identifier ? info->trackId : "";
}

std::string ConstSettings::GetApplicationMarketURL() {
    const std::string alias = GetApplicationAlias();
    return GetUTMLink(alias, ownSource, ownMedium, "", alias);
}

std::string ConstSettings::GetMarketURL(const std::string& alias) {
    if (alias.size() < 2) {
        Log::Error("ConstSettings: GetMarketURL( app_alias ) is empty");
        return "";
    }
    if (!Engine::Device::IsMobile()) return "";
    return Text(Engine::Device::About().platform == Platform::IOS ? iosPage : androidPage, alias);
}

static std::string IfGiven(const char* key, const std::string& value) {
    return value.empty() ? "" : key + value;
}

std::string ConstSettings::GetUTMLink(const std::string& alias, const std::string& source,
                                      const std::string& medium, const std::string& campaign,
                                      const std::string& bundleName) {
    std::string page = GetMarketURL(alias);
    if (page.empty() || source.empty()) return page;
    if (Engine::Device::About().platform == Platform::Android)
        return Text(page, "&referrer=utm_source%3D", source, IfGiven("%26utm_medium%3D", medium),
                    IfGiven("%26utm_campaign%3D", campaign));
    const std::string game = bundleName.empty() ? "" : Text("&ibi=", bundleName, "&isi=", alias);
    return Text(iosLinkPrefix, alias, iosLinkHost, "?link=", page, game, "&utm_source=", source,
                IfGiven("&utm_medium=", medium), IfGiven("&utm_campaign=", campaign), "&efr=1");
}

std::filesystem::path ConstSettings::GetStorageIconPath(const std::string& alias) {
    if (alias.empty()) return {};
    try {
        const std::filesystem::path folder = Engine::Folders::Data() / cacheIconsFolder;
        std::filesystem::create_directories(folder);
        return folder / Text(alias.substr(0, alias.find_first_of("/\\")), ".png");
    } catch (...) {
        Log::Exception(std::current_exception(), "Create storage icon");
        return {};
    }
}

std::uint32_t ConstSettings::GetVersionNumber() {
    return GetVersionNumber(Engine::Device::About().applicationVersion);
}

std::uint32_t ConstSettings::GetVersionNumber(std::string_view version) {
    std::string digits;
    std::copy_if(version.begin(), version.end(), std::back_inserter(digits),
                 [](char c) { return c >= '0' && c <= '9'; });
    std::uint32_t number = 1; // stays when there is no digit, or too many
    std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return number;
}

} // namespace KOZ
