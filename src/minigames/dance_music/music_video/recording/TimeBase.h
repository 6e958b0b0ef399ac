#pragma once

#include "engine/ui/Label.h"
#include "foundation/widgets/AskPanel.h"
#include "minigames/dance_music/music_video/stage/ElementsInScene.h"

namespace RurerEdar::MusicVideo {

/// A clock that is shown in minutes and seconds. While a question hides the stage, both stand still.
class TimeBase : public Component {
public:
    float GetTime() const { return time; }
    void ResetTime() { SetTime(0); }
    void TimerText() { timeText->SetText(MinutesAndSeconds(time)); }

protected:
    /// In each frame: whether a clip that is running goes on. While a question waits for its answer, the
    /// stage is frozen.
    bool GoOnUnlessAsked(bool isRunning);
    /// The stage and its sounds; what was running goes on afterwards.
    void Freeze(bool freezes);
    void SetTime(float to) {
        const bool isNewSecond = int(to) != int(time);
        time = to;
        if (isNewSecond || time == 0) TimerText();
    }

    Ref<ElementsInScene> elements;
    Ref<MusicVideoSounds> soundsData;

private:
    Ref<Engine::Label> timeText;
    Ref<AskPanel> askPanel;
    float time = 0; ///< s
    bool isWaiting = false;
    FIELDS(elements, soundsData, timeText, askPanel)
};

} // namespace RurerEdar::MusicVideo
