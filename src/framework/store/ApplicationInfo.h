#pragma once

#include "engine/Engine.h"
#include "engine/device/Device.h"

namespace Engine {
class WebRequest;
}

namespace KOZ::AppStore {

/// What the shop says about this game. The fields are named as in the shop's own answers.
struct ApplicationInfo {
    /// Gets none after any failure.
    using Result = Callback<const std::optional<ApplicationInfo>&>;

    std::string artworkUrl100; ///< the icon's address
    std::vector<std::string> ipadScreenshotUrls;
    std::string trackName, description;
    std::string trackId;  ///< the game's number in the shop
    std::string artistId; ///< who made it
    std::string version;
    std::string bundleId; ///< the game's identifier

    /// Of the first screenshot; empty when there is none.
    std::string ImageURL() const { return ipadScreenshotUrls.empty() ? "" : ipadScreenshotUrls.front(); }
    void SetImageURL(std::string address) { ipadScreenshotUrls = {std::move(address)}; }

    /// What is remembered from the shop, else what came with the game; none when neither is there.
    static std::optional<ApplicationInfo> GetCurrent();
    /// What came with the game for that kind of phone.
    static std::optional<ApplicationInfo> GetCurrentFromResources(Engine::Device::Platform platform);
    /// Asks the shop and remembers its answer; who calls meanwhile gets the same. Gives the request, good
    /// until it has answered. For two days after a success it calls at once and gives none, unless forced.
    static const Engine::WebRequest* UpdateCurrent(Result callback, bool force = false);
    /// Start-up: nothing has been read or asked yet.
    static void Reset();

    FIELDS(artworkUrl100, ipadScreenshotUrls, trackName, description, trackId, artistId, version, bundleId)
};

} // namespace KOZ::AppStore
