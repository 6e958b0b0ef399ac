#pragma once

#include "engine/ui/Label.h"
#include "foundation/widgets/AskPanel.h"
#include "minigames/dance_music/music_video/Names.h"

namespace RurerEdar::MusicVideo {

/// A clock that is shown in minutes and seconds. It stands still while a question hides the stage.
class TimeBase : public Component {
public:
    float GetTime() const { return time; }
    void ResetTime() { SetTime(0); }
    void TimerText() { timeText->SetText(MinutesAndSeconds(time)); }

protected:
    /// A question hides the stage.
    bool IsAsked() const { return !askPanel->IsFree(); }
    void SetTime(float to) {
        const bool isNewSecond = int(to) != int(time);
        time = to;
        if (isNewSecond || time == 0) TimerText();
    }

private:
    Ref<Engine::Label> timeText;
    Ref<AskPanel> askPanel;
    float time = 0; ///< s
    FIELDS(timeText, askPanel)
};

} // namespace RurerEdar::MusicVideo
