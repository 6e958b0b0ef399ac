#pragma once

#include "engine/home/WebRequest.h"
#include "framework/panels/WarningPanel.h"
#include "framework/scenes/LoadableObject.h"

namespace KOZ::Video {

/// Downloads the video of an https address into the cache, unless it is there. Its file is named by the last
/// part of the address, appears only when it is whole, and stays for good.
class LoadableVideo : public LoadableObject {
public:
    explicit LoadableVideo(std::string url) : LoadableObject(std::move(url)) {}

    /// Hears once of the file's path; an empty one when there is no file, also when it is disposed of on its
    /// way.
    LoadableVideo& OnVideoCached(Callback<const std::string&> call);
    float Progress() const override;

    bool IsCached() const;
    /// Makes the folder; empty, and a line in the log, when that fails.
    static std::filesystem::path GetCacheRootPath();
    /// Empty without that folder, and when the address names no file.
    std::filesystem::path GetCachePath() const;

protected:
    Steps GetInstruction() override;

private:
    Steps Download(std::filesystem::path file);
    void ReadContentLength();
    void ReportResult() const;
    /// Tells the player why a change of scenes has to wait.
    void HandleNotReachableMessage();
    void HideNetworkPanel();

    Event<const std::string&> videoCached;
    std::optional<Engine::WebRequest> request;
    Ref<WarningPanel> networkPanel;
};

} // namespace KOZ::Video
