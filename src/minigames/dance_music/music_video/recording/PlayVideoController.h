#pragma once

#include "engine/ui/Slider.h"
#include "minigames/dance_music/music_video/recording/TimeBase.h"

namespace RurerEdar::MusicVideo {

/// The clock of a playback, and the panel that shows it.
class PlayTimeManager : public TimeBase {
public:
    bool IsPlaying() const { return isPlaying; }
    void SetIsPlaying(bool plays) { isPlaying = plays; }
    /// Shows the panel for a clip of that length.
    void SetMaxSliderValue(float value, bool hidesButtons);
    void ResetSlider();
    void HidePlayPanel() { canvas->SetActive(false); }

    void OnFrame() override;

protected:
    virtual void PlayUpdate() {}
    /// The slider has come to its end.
    virtual void Complete() {}

private:
    Ref<Object> canvas, buttonPanel;
    Ref<Engine::Slider> slider;
    FIELDS(canvas, buttonPanel, slider)

    bool isComplete = false, isPlaying = false;
};

/// The sound that an element started last.
struct SoundItem {
    int Id = 0;
    KOZ::PlayingSound Sound;

    /// The old one stops at once.
    void ChangeSound(KOZ::PlayingSound newSound) { std::exchange(Sound, newSound).Stop(); }
};

/// Lets the things on the stage act a clip once more.
class PlayVideoController : public PlayTimeManager {
public:
    Event<> FinishedPlay;

    /// Puts the stage to its start. A saved clip has no buttons.
    void SetClip(SharedClip newClip, bool isSaved);
    void Play();
    void PlayButton();
    /// Freezes the stage and its sounds.
    void PauseButton();
    /// Rewinds.
    void ReplayButton();
    void Stop();
    void ClearClip();
    void KillRoutines();

protected:
    void PlayUpdate() override;
    void Complete() override;

private:
    struct DollTrack {
        Character character;
        std::vector<const DataDollActions*> entries; ///< of `clip`
        size_t reached = 0;
    };

    void SplitDollTrack();
    void PlayElement();
    void PlayDoll(DollTrack& track);
    void Rewind();

    Event<> afterFinish; ///< raised by `Stop`
    FIELDS(afterFinish)

    SharedClip clip;
    size_t elementActionIndex = 0; ///< the next entry
    std::vector<DollTrack> dollsActions;
    std::vector<SoundItem> sounds;
};

/// Builds the stage of a saved clip, and plays it.
class PlaySavedVideo : public Component {
public:
    /// On an empty stage. What the catalogue lacks is left out.
    void PlayVideoFromSave(const SharedClip& clip);

private:
    void Build(const DataDollActions& entry);
    void Build(const DataElementActions& entry);

    Ref<ElementsData> elementsData;
    Ref<ElementsInScene> elementsInScene;
    Ref<PlayVideoController> playVideo;
    FIELDS(elementsData, elementsInScene, playVideo)
};

} // namespace RurerEdar::MusicVideo
