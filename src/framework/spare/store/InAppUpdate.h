#pragma once

#include "framework/scenes/LoadableObject.h"

namespace KOZ::Services {

class InAppUpdateLoadable;

/// Lets the shop update the game while a change of scenes waits.
///
///     std::make_shared<InAppUpdateLoadable>(std::make_unique<InAppUpdateAndroid>())->LoadForNextScene();
class InAppUpdate {
public:
    /// A shop that can do so.
    class IPlatform {
    public:
        virtual ~IPlatform() = default;
        /// Tells the loadable how it goes, on the main thread. Throws when the shop can't be asked.
        virtual void CheckForUpdates(InAppUpdateLoadable& loadable) = 0;
    };
};

/// Asks an Android phone's plug-in, which may answer from any thread; its answers count in the next frame.
class InAppUpdateAndroid : public InAppUpdate::IPlatform {
public:
    void CheckForUpdates(InAppUpdateLoadable& loadable) override;
};

/// Is done when the update is skipped or can't be asked for. An update that comes ends the game itself.
class InAppUpdateLoadable : public LoadableObject {
public:
    explicit InAppUpdateLoadable(std::unique_ptr<InAppUpdate::IPlatform> platform)
        : LoadableObject("Update application version"), platform(std::move(platform)) {}

    void OnBeginLoadUpdate(std::int64_t total);
    void OnLoadProgressChanged(std::int64_t loadedBytes);

    /// 0 while the update's size is not known.
    float Progress() const override { return progress; }
    std::string GetProgressBytesString() const override { return progressString; }

protected:
    Steps GetInstruction() override;

private:
    /// False when there is no shop to wait for.
    bool AskShop();

    std::unique_ptr<InAppUpdate::IPlatform> platform;
    std::int64_t totalBytes = 0;
    float progress = 0;
    std::string progressString = "...";
};

} // namespace KOZ::Services
