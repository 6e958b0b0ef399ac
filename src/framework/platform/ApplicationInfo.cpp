#include "framework/platform/ApplicationInfo.h"

#include "engine/device/Device.h"
#include "engine/device/Files.h"

namespace KOZ::AppStore {

using Engine::Device::Platform;

constexpr auto fileName = "AppStoreInfo"; // remembered, in the folder that the system may empty

static std::optional<ApplicationInfo> Parse(std::string_view text) {
    ApplicationInfo info;
    return Engine::FromJson(text, info) ? std::optional(info) : std::nullopt;
}

static std::optional<ApplicationInfo> FromCache() {
    const std::filesystem::path file = Engine::Folders::Cache() / Text(fileName, ".json");
    std::error_code ignored;
    if (!std::filesystem::exists(file, ignored)) return std::nullopt;
    try {
        return Parse(Engine::Files::Read(file));
    } catch (...) {
        Log::Exception(std::current_exception(), "Read AppStore Info from Cache");
        return std::nullopt;
    }
}

static std::optional<ApplicationInfo> FromResources() {
    const Platform platform = Engine::Device::About().platform;
    if (!Engine::Device::IsMobile()) return std::nullopt;
    const auto copy =
        Resources::Load<Engine::TextAsset>(Text(platform == Platform::IOS ? "iOS" : "Android", fileName));
    return copy ? Parse(copy->text) : std::nullopt;
}

std::optional<ApplicationInfo> ApplicationInfo::GetCurrent() {
    if (auto remembered = FromCache()) return remembered;
    return FromResources();
}

} // namespace KOZ::AppStore
