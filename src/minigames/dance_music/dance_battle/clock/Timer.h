#pragma once

#include "engine/Engine.h"
#include "engine/tween/ScaleShake.h"
#include "engine/ui/Label.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// Shows seconds as "01:05".
class TimerView : public Component {
public:
    void SetTime(float seconds);
    /// Look here!
    void Hop() { hop.Play(transform); }

private:
    Ref<Engine::Label> text;
    FIELDS(text)

    Engine::ScaleShake hop{{0.2f, 0.2f, 0}, 0.5f, 4};
};

/// The clock of the round. It ticks in the last seconds.
class Timer : public Component {
public:
    Event<> OnCompleted;

    /// The view shows the whole round until it begins.
    void Initialize(Ref<TimerView> view);
    void Begin();
    void AddTime(float seconds);
    /// Without `OnCompleted`.
    void Stop() { isActive = false; }

    void OnPhysicsStep() override;

private:
    std::string tickSound = "tick";
    float timeForRound = 60; ///< s
    float timeForTick = 5;   ///< s; from then on each second ticks
    float time = 0;          ///< s that are left
    bool isActive = false;
    Ref<TimerView> timerView;
    FIELDS(tickSound, timeForRound, timeForTick)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
