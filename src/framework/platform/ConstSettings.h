#pragma once

#include "engine/Engine.h"
#include "engine/device/Device.h"

#include <filesystem>

namespace KOZ {

/// Where the shops show this game.
class ConstSettings {
public:
    static constexpr auto version = "7.9.9"; ///< of this framework

    /// What this device's shop calls the game; empty when that is not known.
    static std::string GetApplicationAlias();
    static std::string GetApplicationAlias(Engine::Device::Platform platform);
    /// The game's page in that shop, with a note that the game itself sent the player there. Empty on
    /// desktops, which have no shop.
    static std::string GetApplicationMarketURL();
    /// Any game's page in this device's shop. Empty on desktops, and, with an error, for what is no alias.
    static std::string GetMarketURL(const std::string& alias);
    /// The same with a note of who sent the player; what is empty is left out, without `source` all of it.
    static std::string GetUTMLink(const std::string& alias, const std::string& source,
                                  const std::string& medium = "", const std::string& campaign = "",
                                  const std::string& bundleName = "");

    /// Where a game's icon is kept; its folder is made. Empty when that fails, and without an alias.
    static std::filesystem::path GetStorageIconPath(const std::string& alias);

    /// 2.10.4 gives 2104; what is no number gives 1.
    static std::uint32_t GetVersionNumber(std::string_view version);
    /// Of this game.
    static std::uint32_t GetVersionNumber();
};

} // namespace KOZ
