#include "minigames/dance_music/dance_battle/clock/Timer.h"

#include "framework/audio/AudioController.h"
#include <cstdio>

namespace Game::RurerEdar::DanceBattle::Scripts {

COMPONENT(TimerView, Component)
COMPONENT(Timer, Component)

void TimerView::SetTime(float seconds) {
    const int whole = int(std::abs(seconds));
    char digits[16];
    std::snprintf(digits, sizeof digits, "%02d:%02d", whole / 60 % 60, whole % 60);
    text->SetText(digits);
}

void Timer::Initialize(Ref<TimerView> view) {
    timerView = view;
    timerView->SetTime(timeForRound);
}

void Timer::Begin() {
    time = timeForRound;
    isActive = true;
}

void Timer::OnPhysicsStep() {
    if (!isActive) return;
    const float secondBefore = std::trunc(time);
    time -= Time::Delta();
    if (std::trunc(time) < secondBefore && std::trunc(time) <= timeForTick)
        KOZ::AudioController::PlaySound(tickSound);
    timerView->SetTime(time);
    if (time > 0) return;
    Stop();
    OnCompleted.Raise();
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
