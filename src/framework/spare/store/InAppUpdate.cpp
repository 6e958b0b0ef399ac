#include "framework/spare/store/InAppUpdate.h"

#include "engine/device/Java.h"
#include "engine/device/MainThread.h"
#include "framework/debug/KOZDebug.h"

namespace KOZ::Services {

namespace Java = Engine::Java;

constexpr auto package = "com.zuduvedara.appupdate.";

void InAppUpdateAndroid::CheckForUpdates(InAppUpdateLoadable& loadable) {
    const std::weak_ptr<InAppUpdateLoadable> waiting =
        std::static_pointer_cast<InAppUpdateLoadable>(loadable.shared_from_this());
    const auto tell = [waiting](auto operation, auto... arguments) {
        Engine::MainThread::Post([waiting, operation, arguments...] {
            if (const auto still = waiting.lock()) std::invoke(operation, *still, arguments...);
        });
    };
    const auto listener = std::make_shared<Java::Proxy>(Text(package, "AppUpdateListener"));
    listener->methods["onSkippedAppUpdate"] = [tell](const Java::Arguments&) {
        tell(&InAppUpdateLoadable::Dispose);
    };
    listener->methods["onBeginLoadAppUpdate"] = [tell](const Java::Arguments& bytes) {
        tell(&InAppUpdateLoadable::OnBeginLoadUpdate, std::get<std::int64_t>(bytes.at(0)));
    };
    listener->methods["onLoadProgressAppUpdated"] = [tell](const Java::Arguments& bytes) {
        tell(&InAppUpdateLoadable::OnLoadProgressChanged, std::get<std::int64_t>(bytes.at(0)));
    };
    Java::FindClass(Text(package, "AppUpdateBridge")).Call("check", {listener});
}

// ---- the wait ----

Steps InAppUpdateLoadable::GetInstruction() {
    if (!AskShop()) co_return;
    while (!IsDone()) co_await NextFrame();
}

bool InAppUpdateLoadable::AskShop() {
    if (!platform) return false;
    try {
        platform->CheckForUpdates(*this);
        return true;
    } catch (...) {
        Debug::Exception(KOZDebug::SceneLoader, "Check app version");
        return false;
    }
}

void InAppUpdateLoadable::OnBeginLoadUpdate(std::int64_t total) {
    totalBytes = total;
    progress = 0;
}

void InAppUpdateLoadable::OnLoadProgressChanged(std::int64_t loadedBytes) {
    progress = totalBytes > 0 ? float(std::clamp(double(loadedBytes) / double(totalBytes), 0.0, 1.0)) : 0;
    progressString = BytesToString(loadedBytes, totalBytes);
}

} // namespace KOZ::Services
