/*
 * Plays a clip as a sequence of steps: all actions of a frame start together and last as long as
 * the frame, and the next frame waits for that time.
 */
#include "minigames/dance_music/movie_recorder/MovieFramePlayer.h"

namespace Game::MusicVideo {

COMPONENT(MovieFramePlayer, Component, TestPlay, PlayClip)

void MovieFramePlayer::TestPlay() {
    SetClip(videoMaker->Clip());
    PlayClip();
}

// Holds its own share of the clip, so a SetClip during the play does not affect it.
Steps MovieFramePlayer::PlayFrames(std::shared_ptr<const Base::Clip> clip) {
    // By number, since the recorder may add frames meanwhile.
    for (size_t i = 0; i < clip->Frames().size(); ++i) {
        const float duration = AnimateFrame(clip->Frames()[i]);
        // A frame of zero length goes straight on to the next.
        if (duration > 0) co_await Seconds(duration);
    }
}

float MovieFramePlayer::AnimateFrame(const Base::Frame& frame) {
    for (const Base::FrameElement& entry : frame.ElementEntries) {
        const Ref<Object> element = clipElementStorage->GetElementById(entry.Id);
        if (!element) continue;
        for (const Base::ElementAction& action : entry.Actions) ApplyAction(action, *element, frame.Duration);
    }
    return frame.Duration;
}

} // namespace Game::MusicVideo
