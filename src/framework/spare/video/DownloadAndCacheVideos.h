#pragma once

#include "engine/Engine.h"

namespace KOZ::Video {

/// Downloads videos into the cache ahead of time, one after the other, from its start on and whatever scenes
/// come. One that fails is left for the next time.
class DownloadAndCacheVideos : public Component {
public:
    std::string root;                  ///< what all addresses begin with
    std::vector<std::string> urlVideo; ///< the rest of each

    /// From the top of the list.
    void PrepareAll();
    /// The download that runs is the last.
    void StopPrepare() { index = urlVideo.size(); }

    FIELDS(root, urlVideo)

protected:
    void OnCreated() override { object->KeepAcrossScenes(); }
    void OnStarted() override { PrepareAll(); }

private:
    void LoadVideo();

    size_t index = 0; ///< of the next one
};

} // namespace KOZ::Video
