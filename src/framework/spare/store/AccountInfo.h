#pragma once

#include "engine/Engine.h"
#include "engine/device/Device.h"
#include "engine/home/WebRequest.h"

namespace KOZ::AppStore {

/// Finds the first game on a maker's page in a shop. Once this is destroyed, nobody is called.
class AccountInfo {
public:
    using Platform = Engine::Device::Platform;
    /// Gets what the shop calls that game; none after any failure.
    using Result = Callback<const std::optional<std::string>&>;

    AccountInfo(Platform platform, Result result) : platform(platform), result(std::move(result)) {}

    /// `accountID` is as in `ApplicationInfo::artistId`.
    void LoadMostImportantApp(const std::string& accountID);

private:
    Platform platform;
    Result result;
    std::optional<Engine::WebRequest> operation;
};

} // namespace KOZ::AppStore
