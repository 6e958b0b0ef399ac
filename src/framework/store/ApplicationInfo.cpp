#include "framework/store/ApplicationInfo.h"

#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/Utils.h"
#include "framework/store/ApplicationInfoLoader.h"

namespace KOZ::AppStore {

using Engine::Device::Platform;

constexpr auto fileName = "AppStoreInfo"; // remembered, in the folder that the system may empty
constexpr auto updateTimeStampPref = "AppStoreInfoUpdateTime";
constexpr int freshDays = 2;

static std::optional<ApplicationInfo> current;
static std::shared_ptr<ApplicationInfoLoader> loader; ///< while the shop is being asked

static std::filesystem::path CacheFile() { return Engine::Folders::Cache() / Text(fileName, ".json"); }

/// `failure` is for the log.
static std::optional<ApplicationInfo> Parse(std::string_view text, const char* failure) {
    if (text.empty()) return std::nullopt;
    ApplicationInfo info;
    if (Engine::FromJson(text, info)) return info;
    Log::Warning(Text(failure, ": it is no JSON"));
    return std::nullopt;
}

static std::optional<ApplicationInfo> FromCache() {
    constexpr auto failure = "Read AppStore Info from Cache";
    const std::filesystem::path file = CacheFile();
    std::error_code ignored;
    if (!std::filesystem::exists(file, ignored)) return std::nullopt;
    try {
        return Parse(Engine::Files::Read(file), failure);
    } catch (...) {
        Log::Exception(std::current_exception(), failure);
        return std::nullopt;
    }
}

std::optional<ApplicationInfo> ApplicationInfo::GetCurrentFromResources(Platform platform) {
    if (platform != Platform::Android && platform != Platform::IOS) return std::nullopt;
    const auto copy =
        Resources::Load<Engine::TextAsset>(Text(platform == Platform::IOS ? "iOS" : "Android", fileName));
    return copy ? Parse(copy->text, "Read AppStore Info from Resources") : std::nullopt;
}

std::optional<ApplicationInfo> ApplicationInfo::GetCurrent() {
    if (!current) current = FromCache();
    if (!current) current = GetCurrentFromResources(Engine::Device::About().platform);
    return current;
}

void ApplicationInfo::Reset() {
    if (loader) std::exchange(loader, nullptr)->Abort();
    current.reset();
}

// ---- asking the shop ----

static void OnCurrentInfoUpdated(const std::optional<ApplicationInfo>& info) {
    loader = nullptr;
    if (!info) return;
    current = info;
    try {
        Engine::Files::Write(CacheFile(), Engine::ToJson(*info));
        Utils::SetCurrentTimeToPref(updateTimeStampPref);
    } catch (...) { Log::Exception(std::current_exception(), "Save Curren Application info to cache"); }
}

const Engine::WebRequest* ApplicationInfo::UpdateCurrent(Result callback, bool force) {
    if (loader) {
        loader->onLoaded.push_back(std::move(callback));
        return loader->Operation();
    }
    if (!force && !Utils::HasTimePassed(updateTimeStampPref, freshDays)) {
        callback(GetCurrent());
        return nullptr;
    }
    const Engine::Device::Facts& about = Engine::Device::About();
    loader = std::make_shared<ApplicationInfoLoader>(about.platform, std::move(callback));
    loader->info.bundleId = about.applicationId;
    loader->onLoaded.emplace_back(&OnCurrentInfoUpdated);
    const auto addressOf = about.platform == Platform::Android ? &ApplicationInfoLoader::GetAndroidAppInfoURL
                                                               : &ApplicationInfoLoader::GetiOSAppInfoURL;
    return loader->LoadAppInfo(addressOf(about.applicationId, Languages::Language::English));
}

} // namespace KOZ::AppStore
