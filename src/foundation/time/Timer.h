#pragma once

#include "engine/ui/Label.h"

/// A clock on the screen, in whole seconds. It counts down to the end of a game, or up to see how long one
/// takes.
class Timer : public Component {
public:
    Event<> TimeIsOver;

    /// Counts down and tells at the end. The first second is over at once.
    void InitializeTimer(int time);
    /// Counts up, from where it stood.
    void InitializeGameTime();
    /// Gives the seconds since the start; -1 when a count-down had come to its end.
    int StopTimer();

    FIELDS(timer, timerText, TimeIsOver)

protected:
    void OnCreated() override;

private:
    void CountEachSecond(void (Timer::*count)());
    void TimerCount();
    void Stopwatch();
    void SetText(int seconds);

    Ref<Object> timer; ///< is seen from the first start on
    Ref<Engine::Label> timerText;
    bool isTimer = false, isGameTime = false;
    int time = 0, currentTime = 0;
};
