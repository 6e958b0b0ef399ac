#pragma once

#include "minigames/dance_music/movie_recorder/Actions.h"
#include "minigames/dance_music/movie_recorder/ClipElementsStorage.h"
#include "minigames/dance_music/movie_recorder/VideoMaker.h"

namespace Game::MusicVideo {

/// Plays a clip with the objects of its scene. A play runs to its end, also beside a later one.
class MovieFramePlayer : public Component {
public:
    void SetClip(std::shared_ptr<const Base::Clip> clip) { currentClip = std::move(clip); }
    /// Plays what the recorder has.
    void TestPlay();
    void PlayClip() { Start(PlayFrames(currentClip)); }
    /// Starts all that happens in it, and tells how long that takes. Unknown ids are passed over.
    float AnimateFrame(const Base::Frame& frame);
    static Engine::Tween ApplyAction(const Base::ElementAction& action, Object& element, float duration) {
        return Base::Apply(action, element, duration);
    }

private:
    Steps PlayFrames(std::shared_ptr<const Base::Clip> clip);

    Ref<Runtime::ClipElementsStorage> clipElementStorage;
    Ref<VideoMaker> videoMaker;
    FIELDS(clipElementStorage, videoMaker)

    std::shared_ptr<const Base::Clip> currentClip = std::make_shared<Base::Clip>();
};

} // namespace Game::MusicVideo
