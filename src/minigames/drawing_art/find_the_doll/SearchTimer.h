#pragma once

#include "engine/ui/Label.h"

namespace ArtClub::FindTheDoll {

/// The clock of the search.
class SearchTimer : public Component {
public:
    Event<> TimeOff;

    /// Counts on from the time that is left.
    void Init();
    void StopTimer() { CancelCalls(); }
    void UpdateSecond();
    void DisplayTime(float seconds);

protected:
    void OnStarted() override;

private:
    Ref<Engine::Label> timerText;
    float gameStartTime = 120;  ///< s
    float startTimerSound = 10; ///< s left from which it is red
    float time = 0;
    bool isActive = false;
    FIELDS(timerText, gameStartTime, startTimerSound)
};

} // namespace ArtClub::FindTheDoll
