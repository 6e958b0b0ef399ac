#pragma once

#include "engine/Engine.h"

namespace KOZ::AppStore {

/// What the shop says about this game. The fields are named as in the shop's own answers.
struct ApplicationInfo {
    std::string artworkUrl100; ///< the icon's address
    std::vector<std::string> ipadScreenshotUrls;
    std::string trackName, description;
    std::string trackId;  ///< the game's number in the shop
    std::string artistId; ///< who made it
    std::string version;
    std::string bundleId; ///< the game's identifier

    /// What is remembered from the shop, else what came with the game; none when neither is there.
    static std::optional<ApplicationInfo> GetCurrent();

    FIELDS(artworkUrl100, ipadScreenshotUrls, trackName, description, trackId, artistId, version, bundleId)
};

} // namespace KOZ::AppStore
