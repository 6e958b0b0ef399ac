#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Veil.h"

namespace Location::RurerEdar {

/// Counts down to a battle, a digit each second, and whistles.
class DanceButtleCountdown : public Component {
public:
    Event<> OnComplete;
    bool activated = false; ///< set by whoever starts it, for as long as it must not start again

    void Activate();
    void Deactivate();
    /// Nothing of it is seen.
    void Reload();

private:
    Steps Play();

    std::vector<Ref<Engine::Sprite>> numbers; ///< shown from the last to the first
    Ref<Engine::Image> number;
    Ref<Engine::Group> canvasGroup;
    float startScale = 0, inceaseScale = 1; ///< each digit grows from one to the other
    Running playRoutine;
    FIELDS(numbers, number, canvasGroup, startScale, inceaseScale)
};

/// The clock that runs while the player repeats the colours.
class DanceBattleTimer : public Component {
public:
    Event<> onTimerFinished;

    void StartTimer(float time);
    void Show(bool show) { timer->SetActive(show); }
    /// Stops it where it is.
    void StopTimer();
    /// Stops it at its beginning.
    void RestartTimer();

private:
    Ref<Object> timer;
    Ref<Engine::Image> filler;
    Ref<Transform> arrow; ///< turns against the clock, unless its parent is mirrored
    FIELDS(timer, filler, arrow)
};

} // namespace Location::RurerEdar
