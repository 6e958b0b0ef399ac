#include "framework/platform/ConstSettings.h"

#include "engine/device/Device.h"
#include "framework/platform/ApplicationInfo.h"

#include <charconv>

namespace KOZ {

using Engine::Device::Platform;

constexpr auto androidPage = "market://details?id=";
constexpr auto iosPage = "https://apps.apple.com/app/id";
constexpr auto iosLinkPrefix = "https://app", iosLinkHost = ".fourclubs.example/"; // around the alias
constexpr auto source = "OpenSelf", medium = "koz_referral"; // who sent the player to the shop

std::string ConstSettings::GetApplicationAlias() {
    const Engine::Device::Facts& about = Engine::Device::About();
    if (about.platform != Platform::IOS) return about.applicationId;
    const auto info = AppStore::ApplicationInfo::GetCurrent();
    return info && info->bundleId == about.applicationId ? info->trackId : "";
}

std::string ConstSettings::GetApplicationMarketURL() {
    if (!Engine::Device::IsMobile()) return "";
    const std::string alias = GetApplicationAlias();
    if (alias.size() < 2) {
        Log::Error("ConstSettings: GetMarketURL( app_alias ) is empty");
        return "";
    }
    if (Engine::Device::About().platform == Platform::Android)
        return Text(androidPage, alias, "&referrer=utm_source%3D", source, "%26utm_medium%3D", medium);
    return Text(iosLinkPrefix, alias, iosLinkHost, "?link=", iosPage, alias, "&ibi=", alias, "&isi=", alias,
                "&utm_source=", source, "&utm_medium=", medium, "&efr=1");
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
