#pragma once

#include "metagame/tutorials/FadeTutorial.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Map {

/// The map's lesson. A step with `NeedFade` dims the town around its point.
class MapFinger : public Game::Tutorial::TutorialBase {
protected:
    using TutorialBase::StartStepAction;
    void StartStepAction(Vec3 position) override { fadeTutorial->Show(position); }
    void EndStepAction() override { fadeTutorial->Hide(); }

private:
    Ref<Game::Tutorial::FadeTutorial> fadeTutorial;
    FIELDS(fadeTutorial)
};

} // namespace Map
