/*
 * Brings the player to a rating, either on the shop's page or through the Android plug-in. The
 * plug-in's way runs from launch over onComplete or onFailed to Finish, which is posted to the
 * main thread because the answers may come from another one.
 */
#include "framework/store/InAppReview.h"

#include "engine/device/Device.h"
#include "engine/device/Java.h"
#include "engine/device/MainThread.h"
#include "framework/debug/KOZDebug.h"
#include "framework/panels/WarningPanel.h"
#include "framework/platform/ConstSettings.h"

namespace KOZ::Services {

namespace Java = Engine::Java;

constexpr auto nativePackage = "com.zuduvedara.review.";

void InAppReview::Launch(const Callback<>& callback) {
    OpenBrowser();
    callback();
}

void InAppReview::OpenBrowser() {
    const std::string page = ConstSettings::GetApplicationMarketURL();
    if (!page.empty()) Engine::Device::OpenUrl(page);
}

// ---- the plug-in ----

void InAppReviewAndroid::launch() {
    progressPanel = WarningPanel::ShowPleaseWait(true, true);
    const auto listener = std::make_shared<Java::Proxy>(Text(nativePackage, "AppReviewListener"));
    // Both handlers hold a shared pointer, so this object lives as long as the listener can call
    // it. It must therefore be owned by a shared_ptr before launch.
    listener->methods["onComplete"] = [self = shared_from_this()](const auto&) { self->onComplete(); };
    listener->methods["onFailed"] = [self = shared_from_this()](const auto&) { self->onFailed(); };
    try {
        Java::FindClass(Text(nativePackage, "AppReviewBridge")).Call("launch", {listener});
    } catch (...) {
        Debug::Exception(KOZDebug::SceneLoader, "Launch In-App review failed");
        // A plug-in that can't be called takes the same way as one that reports failure, so the
        // panel goes and the callback still comes.
        onFailed();
    }
}

void InAppReviewAndroid::onFailed() {
    Engine::MainThread::Post(&InAppReview::OpenBrowser);
    onComplete();
}

void InAppReviewAndroid::onComplete() {
    Engine::MainThread::Post([self = shared_from_this()] { self->Finish(); });
}

/// Lets go of all that belongs to the main thread: the plug-in's may be the last to hold this.
void InAppReviewAndroid::Finish() {
    if (const Ref<WarningPanel> panel = std::exchange(progressPanel, nullptr)) panel->HideMessage();
    // The member is emptied before the call, so whatever the callback holds is released here on
    // the main thread.
    std::exchange(callback, nullptr)();
}

} // namespace KOZ::Services
