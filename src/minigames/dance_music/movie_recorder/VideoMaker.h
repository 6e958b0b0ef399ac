#pragma once

#include "minigames/dance_music/movie_recorder/Clip.h"

namespace Game::MusicVideo {

/// The recorder. While it is shown it gathers what movie elements report, recording or not; each pause makes
/// a frame of that. Its clip is never saved.
class VideoMaker : public Component {
public:
    /// At each `RcordAndPause`.
    static Event<> PreviousAction;

    /// For the record toggle. False closes a frame.
    void RcordAndPause(bool record);
    /// The first frame takes no time, each further one `deltaTime` longer than the one before.
    void CaptureFrame();
    void Stop();
    bool IsRecording() const { return isRecording; }
    bool IsFinished() const { return isFinished; }
    /// It grows on in the hands of whoever holds it.
    std::shared_ptr<const Base::Clip> Clip() const { return currentClip; }

    /// Of one element's changes of one type the last counts; two flips, or two switchings, undo each other.
    void OnActionPerformed(int id, const Base::ElementAction& action);

private:
    struct Change {
        int id;
        Base::ElementAction action;
    };
    void OnShown() override;
    void OnHidden() override;

    float deltaTime = 1; ///< s
    FIELDS(deltaTime)

    bool isRecording = false, isFinished = false;
    std::shared_ptr<Base::Clip> currentClip = std::make_shared<Base::Clip>();
    std::vector<Change> currentFrameData; ///< in the order in which they first came
};

} // namespace Game::MusicVideo
