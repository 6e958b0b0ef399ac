#include "minigames/drawing_art/numbers_painting/tutorial/NumbersPaintingTutorial.h"

#include "engine/device/Preferences.h"
#include "metagame/tutorials/RememberLesson.h"

namespace Game::DrawClub::NumbersPainting {

namespace Preferences = Engine::Preferences;

COMPONENT(TutorialStep, Component)
COMPONENT(NumbersPaintingTutorial, Component)

bool TutorialInfo::IsCompleted() { return Preferences::Has(TUTORIAL_KEY); }

void TutorialInfo::SetCompleted() { ::Game::Tutorial::RememberLesson(TUTORIAL_KEY); }

void TutorialStep::Complete() {
    waiting.Drop();
    fingerTutorial.reset();
    OnCompleted.Raise();
}

KOZ_Tutorials::Finger& TutorialStep::ShowTap(const KOZ_Tutorials::Place& at, Vec3 scale) {
    auto& finger = KOZ_Tutorials::KeepTapping(fingerTutorial, at);
    finger.SetScale(scale);
    finger.SetEulerAngle({});
    return finger;
}

void NumbersPaintingTutorial::Begin() {
    const auto& step = tutorialSteps.at(index);
    step->OnCompleted.Add(this, &NumbersPaintingTutorial::Next);
    step->Handle();
}

void NumbersPaintingTutorial::Next() {
    tutorialSteps.at(index)->OnCompleted.Remove(this, &NumbersPaintingTutorial::Next);
    if (++index == tutorialSteps.size())
        TutorialInfo::SetCompleted();
    else
        Begin();
}

} // namespace Game::DrawClub::NumbersPainting
