#pragma once

#include "framework/panels/PointerClickBase.h"
#include "framework/video/VideoHandler.h"

namespace KOZ::Video {

/// A tap on its object plays a video on the whole screen.
class PlayVideoButton : public PointerClickBase {
public:
    VideoHandler videoInfo;

    void Click() override { videoInfo.Play(); }

    FIELDS(videoInfo)
};

} // namespace KOZ::Video
