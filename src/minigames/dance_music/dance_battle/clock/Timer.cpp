/*
 * Counts the round down in physics steps, shows what is left and reports the end.
 */
#include "minigames/dance_music/dance_battle/clock/Timer.h"

#include "foundation/time/ClockText.h"
#include "framework/audio/AudioController.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

COMPONENT(TimerView, Component)
COMPONENT(Timer, Component)

void TimerView::SetTime(float seconds) { text->SetText(ClockText(int(seconds))); }

void Timer::Initialize(Ref<TimerView> view) {
    timerView = view;
    timerView->SetTime(timeForRound);
}

void Timer::Begin() {
    time = timeForRound;
    isActive = true;
}

void Timer::AddTime(float seconds) {
    time += seconds;
    timerView->Hop();
}

void Timer::OnPhysicsStep() {
    if (!isActive) return;
    const float secondBefore = std::trunc(time);
    time -= Time::Delta();
    // Ticks when a whole second is passed: from 6.01 to 5.99 the whole part falls from 6 to 5,
    // which is the first tick by default.
    if (std::trunc(time) < secondBefore && std::trunc(time) <= timeForTick) {
        KOZ::AudioController::PlaySound(tickSound);
        timerView->Hop();
    }
    timerView->SetTime(time);
    if (time > 0) return;
    // Before the event, so that a listener who calls Begin() is not undone.
    Stop();
    OnCompleted.Raise();
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
