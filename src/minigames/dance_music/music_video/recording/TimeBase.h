#pragma once

#include "engine/ui/Label.h"
#include "minigames/dance_music/music_video/Names.h"

namespace RurerEdar::MusicVideo {

/// A clock that is shown in minutes and seconds.
class TimeBase : public Component {
public:
    float GetTime() const { return time; }
    void ResetTime() { SetTime(0); }
    void TimerText() { timeText->SetText(MinutesAndSeconds(time)); }

protected:
    void SetTime(float to) {
        const bool isNewSecond = int(to) != int(time);
        time = to;
        if (isNewSecond || time == 0) TimerText();
    }

private:
    Ref<Engine::Label> timeText;
    float time = 0; ///< s
    FIELDS(timeText)
};

} // namespace RurerEdar::MusicVideo
