#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Where the shops show this game.
class ConstSettings {
public:
    static constexpr auto version = "7.9.9"; ///< of this framework

    /// What this device's shop calls the game; empty when that is not known.
    static std::string GetApplicationAlias();
    /// The game's page in that shop, with a note that the game itself sent the player there. Empty on
    /// desktops, which have no shop.
    static std::string GetApplicationMarketURL();

    /// 2.10.4 gives 2104; what is no number gives 1.
    static std::uint32_t GetVersionNumber(std::string_view version);
};

} // namespace KOZ
