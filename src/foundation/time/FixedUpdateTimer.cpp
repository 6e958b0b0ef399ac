#include "foundation/time/FixedUpdateTimer.h"

#include "framework/audio/AudioController.h"

namespace Game::Scripts::Common {

COMPONENT(FixedUpdateTimer, Component, Play, SetPause, AddTime, Stop)

void FixedUpdateTimer::AddTime(float seconds) {
    currentTime += seconds;
    OnCurrentTimeChanged.Raise();
}

void FixedUpdateTimer::Stop() {
    currentTime = 0;
    SetEnabled(false);
    OnCompleted.Raise();
}

void FixedUpdateTimer::OnPhysicsStep() {
    const float before = std::exchange(currentTime, currentTime - Time::Delta());
    const float second = std::trunc(currentTime);
    if (second < std::trunc(before) && second <= timeForTick) KOZ::AudioController::PlaySound("tick");
    if (currentTime <= 0) Stop();
}

} // namespace Game::Scripts::Common
