#include "foundation/time/Timer.h"

#include "foundation/time/ClockText.h"

COMPONENT(Timer, Component, InitializeTimer, InitializeGameTime, StopTimer)

void Timer::OnCreated() { timer->SetActive(false); }

void Timer::InitializeTimer(int seconds) {
    time = currentTime = seconds;
    isTimer = true;
    isGameTime = false;
    CountEachSecond(&Timer::TimerCount);
}

void Timer::InitializeGameTime() {
    currentTime = std::max(currentTime, 0); // a count-down that came to its end left -1
    isGameTime = true;
    isTimer = false;
    CountEachSecond(&Timer::Stopwatch);
}

void Timer::CountEachSecond(void (Timer::*count)()) {
    timer->SetActive(true);
    CancelCalls(); // of a count that still runs
    CallEvery(1, 1, count);
    (this->*count)();
}

int Timer::StopTimer() {
    if (isTimer) currentTime = time - currentTime;
    isTimer = isGameTime = false;
    CancelCalls();
    return currentTime;
}

void Timer::TimerCount() {
    if (--currentTime > 0) return SetText(currentTime);
    isTimer = false;
    currentTime = -1;
    CancelCalls();
    SetText(0);
    TimeIsOver.Raise();
}

void Timer::Stopwatch() { SetText(currentTime++); }

void Timer::SetText(int seconds) { timerText->SetText(ClockText(seconds)); }
