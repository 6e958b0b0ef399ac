#pragma once

#include "metagame/tutorials/TutorialBase.h"

namespace ColorMix {

/// The lesson of the first visit. Each bottle and the paper know the number of the step that they end.
class ColorMixTutorial : public ::Game::Tutorial::TutorialBase {
public:
    /// Goes on if that is the step that is shown.
    void PassStep(int index) {
        if (IsTutorialActive() && CurrentStepIndex() == index) NextStep();
    }
};

} // namespace ColorMix
