#include "framework/spare/video/DownloadAndCacheVideos.h"

#include "framework/video/LoadableVideo.h"

namespace KOZ::Video {

COMPONENT(DownloadAndCacheVideos, Component, PrepareAll, StopPrepare)

void DownloadAndCacheVideos::PrepareAll() {
    index = 0;
    LoadVideo();
}

void DownloadAndCacheVideos::LoadVideo() {
    while (index < urlVideo.size()) {
        const std::string url = root + urlVideo[index++];
        const auto video = std::make_shared<LoadableVideo>(url);
        if (url.empty() || video->IsCached()) continue;
        video->OnVideoCached({this, &DownloadAndCacheVideos::LoadVideo}).LoadAsync();
        return;
    }
}

} // namespace KOZ::Video
