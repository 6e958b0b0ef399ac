#pragma once

#include "engine/tween/Tween.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Bars that jump about for a moment, each by another curve every time.
class GuitarEqualizer : public Component {
public:
    struct EqualizerControl {
        Ref<Transform> control;
        std::vector<Vec2> states; ///< local places, from rest to the curve's 1
        FIELDS(control, states)
    };

    /// From the start, also while it plays.
    void Play();
    /// For making scenes: adds the place of each bar to its states.
    void SnapshotPosition();

protected:
    void OnStarted() override { ResetControls(); }

private:
    void ShowStep(int step);
    void ResetControls();

    std::vector<EqualizerControl> controls;
    std::vector<Curve> curves; // at least one for each bar; times and values from 0 to 1
    float duration = 1;        // s
    int steps = 10;
    FIELDS(controls, curves, duration, steps)

    Engine::Tween sequence;
};

class GuitarEqualizerCaller : public Component {
public:
    void Call() { guitarEqualizer->Play(); }

private:
    Ref<GuitarEqualizer> guitarEqualizer;
    FIELDS(guitarEqualizer)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
