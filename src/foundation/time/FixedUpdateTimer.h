#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Common {

/// Counts a game's time down, in step with its physics, and ticks in the last seconds. It runs while it is
/// enabled.
class FixedUpdateTimer : public Component {
public:
    Event<> OnCurrentTimeChanged; ///< by `AddTime`, not by the passing of time
    Event<> OnCompleted;

    float CurrentTime() const { return currentTime; } ///< s that are left
    float MaxTime() const { return maxTime; }

    void Play() { SetEnabled(true); }
    void SetPause(bool value) { SetEnabled(!value); }
    void AddTime(float seconds);
    /// No time is left.
    void Stop();

    void OnPhysicsStep() override;

    FIELDS(currentTime, maxTime, timeForTick, OnCurrentTimeChanged, OnCompleted)

private:
    float currentTime = 0, maxTime = 0;
    float timeForTick = 5; ///< s; from then on each second ticks; below 0 none does
};

} // namespace Game::Scripts::Common
