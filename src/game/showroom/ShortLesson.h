#pragma once

#include "metagame/tutorials/FadeTutorial.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Showroom {

/// A lesson with a fade that can be taken again and again.
class ShortLesson : public Game::Tutorial::TutorialBase {
public:
    Ref<Game::Tutorial::FadeTutorial> fade;

    /// Forgets that it was finished, and begins.
    void Begin();
    /// The child has done what this step shows.
    void Done(int step);

    FIELDS(fade)

protected:
    void StartStepAction(Ref<Transform> point) override { fade->Show(point); }
    void EndStepAction() override { fade->Hide(); }
};

} // namespace Showroom
