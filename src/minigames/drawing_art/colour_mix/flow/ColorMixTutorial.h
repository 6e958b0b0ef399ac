#pragma once

#include "metagame/tutorials/TutorialBase.h"
#include "minigames/drawing_art/colour_mix/painting/Brush.h"

namespace ColorMix {

/// The lesson of the first visit: one bottle, another one, then the paper. Each of them knows the number of
/// the step that it ends; the other bottles have `noStep`.
class ColorMixTutorial : public ::Game::Tutorial::TutorialBase {
public:
    static constexpr int noStep = -1;

    /// Goes on if that is the step that is shown.
    void PassStep(int index) {
        if (IsTutorialActive() && CurrentStepIndex() == index) NextStep();
    }
    /// Only the last two dips count, so one out of turn spoils the mix: the hand begins anew.
    void Dip(int index) {
        if (IsTutorialActive() && CurrentStepIndex() > 0 && CurrentStepIndex() != index) ResetTutorial();
        PassStep(index);
    }
    /// She has mixed the colour, whatever way she took: there is nothing left to learn.
    void Graduate() {
        if (IsTutorialActive()) Finish();
    }

    /// While she carries the brush the hand would cover her colours: it comes back once she has stopped, and
    /// with it the line, which says "this one".
    void OnLateFrame() override;

private:
    double lastMove = -10; ///< of the brush, by a finger

    Ref<BrushMover> brush;
    FIELDS(brush)
};

} // namespace ColorMix
