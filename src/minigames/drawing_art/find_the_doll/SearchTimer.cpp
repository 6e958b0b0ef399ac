#include "minigames/drawing_art/find_the_doll/SearchTimer.h"

#include "foundation/time/ClockText.h"

namespace ArtClub::FindTheDoll {

COMPONENT(SearchTimer, Component)

const Color calm{1, 1, 1, 1}, urgent{1, 0.35f, 0.35f, 1};

void SearchTimer::OnStarted() {
    time = gameStartTime;
    DisplayTime(time);
}

void SearchTimer::Init() {
    isActive = true;
    timerText->SetColor(calm);
    CallEvery(1, 1, &SearchTimer::UpdateSecond);
}

void SearchTimer::UpdateSecond() {
    if (!isActive) return;
    time = std::max(time - 1, 0.f);
    isActive = time > 0;
    DisplayTime(time);
    if (!isActive) TimeOff.Raise();
}

void SearchTimer::DisplayTime(float seconds) {
    if (isActive && seconds <= startTimerSound) timerText->SetColor(urgent);
    timerText->SetText(ClockText(int(seconds)));
}

} // namespace ArtClub::FindTheDoll
