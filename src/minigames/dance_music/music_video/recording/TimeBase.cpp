#include "minigames/dance_music/music_video/recording/TimeBase.h"

namespace RurerEdar::MusicVideo {

COMPONENT(TimeBase, Component)

/// It freezes the stage in each frame, since a doll whom her other hand lets go may still begin to play.
bool TimeBase::GoOnUnlessAsked(bool isRunning) {
    const bool waited = std::exchange(isWaiting, isRunning && !askPanel->IsFree());
    if (isWaiting || waited) Freeze(isWaiting);
    return isRunning && !isWaiting;
}

void TimeBase::Freeze(bool freezes) {
    for (const auto& handle : elements->TimeScales())
        if (handle) freezes ? handle->Stop() : handle->Play();
    soundsData->Pause(freezes);
}

} // namespace RurerEdar::MusicVideo
