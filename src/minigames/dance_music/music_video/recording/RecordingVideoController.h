#pragma once

#include "foundation/widgets/PanelMover.h"
#include "minigames/dance_music/music_video/recording/TimeBase.h"

namespace RurerEdar::MusicVideo {

class RecordingVideoController;

/// The clock of a recording; it ends one that gets too long.
class RecordTimeManager : public TimeBase {
public:
    float GetDurationTime() const { return duration; }
    void ResetDurationTime() { duration = 0; }

    /// Late, so that all that happens in one frame has one time.
    void OnLateFrame() override;

private:
    Ref<RecordingVideoController> recordingVideoController;
    float maxClipTime = 0; ///< s
    float duration = 0;
    FIELDS(recordingVideoController, maxClipTime)
};

/// Writes down each switch of an element and each new move of a doll.
class RecordingVideoController : public Component {
public:
    Event<> DoPhoto; ///< a moment for a snapshot
    Event<> Return;  ///< the lesson's recording was cut short

    bool IsRecording() const { return isRecording; }
    /// Begins a new clip; nothing while one is recorded.
    void Recording();
    void StopRecording();
    /// Also takes the last snapshot and raises `stopRecord`. The lesson allows it at one step only.
    void StopRecordingAction();
    void DoPhotoAfterAction();
    /// All that was recorded so far.
    SharedClip GetClip() const;
    float ClipTime() const { return timeManager->GetTime(); }
    /// Forgets the recording, and all that it was still going to do.
    void ClearClip();

    void Click(ElementAction& element);
    void Click(DollAction& doll);

    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    /// They wait with the clip while she is asked something, and end with it.
    Steps ClipSeconds(float seconds);
    Steps OfferStop();
    Steps PhotoAfter(float seconds);
    void Teach(const ElementAction& element);
    void Teach(DollAction& doll);
    Steps EndLessonRecording(Ref<DollAction> doll);
    bool HasEntryNow(Character character) const;

    Ref<RecordTimeManager> timeManager;
    Ref<ElementsInScene> elements;
    Ref<PanelMover> stopRecordingPanel;
    Event<> stopRecord;
    Ref<MusicVideoTutorial> videoTutorial;
    Ref<MusicVideoSounds> soundsData;
    FIELDS(timeManager, elements, stopRecordingPanel, stopRecord, videoTutorial, soundsData)

    std::vector<DataElementActions> actions;
    std::vector<DataDollActions> dollActions;
    bool isRecording = false;
    bool photoDollTime = false; ///< a doll at an instrument has had her snapshot
    bool drag = false;          ///< the lesson's last seconds have begun
    Connections links;
};

} // namespace RurerEdar::MusicVideo
